using System.Collections.Concurrent;

namespace Engine.Drawing.Materials;

/// <summary>The number that stands for the name of a shader property. A name converts to it by itself.</summary>
public readonly record struct PropertyId(int Value)
{
    private static readonly ConcurrentDictionary<string, int> Numbers = new();
    private static readonly ConcurrentDictionary<int, string> Names = new();

    public string Name => Names.GetValueOrDefault(Value, "");

    public static PropertyId Of(string name)
    {
        if (Numbers.TryGetValue(name, out var known)) return new(known);
        lock (Numbers)
        {
            var number = Numbers.GetValueOrDefault(name, Numbers.Count + 1);
            Names[number] = name;
            return new(Numbers[name] = number);
        }
    }

    public static implicit operator PropertyId(string name) => Of(name);

    public override string ToString() => Name;
}

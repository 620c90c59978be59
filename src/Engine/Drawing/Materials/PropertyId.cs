using System.Collections.Concurrent;

namespace Engine.Drawing.Materials;

/// <summary>The number of a shader property's name. A name converts to it implicitly.</summary>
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
            Numbers[name] = number;
            return new(number);
        }
    }

    public static implicit operator PropertyId(string name) => Of(name);

    public override string ToString() => Name;
}

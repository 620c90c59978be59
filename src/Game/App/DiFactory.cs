using System.Diagnostics.CodeAnalysis;

namespace Game.App;

/// <summary>Creates subclasses of <typeparamref name="T"/> by the class names in balance tables, and no other classes.</summary>
public static partial class DiFactory<T> where T : class
{
    private static readonly Dictionary<string, Type> Kinds = FindKinds();

    /// <summary>The concrete subclasses by their class names without namespace.</summary>
    public static IReadOnlyDictionary<string, Type> GetAll() => Kinds;

    /// <summary>Returns null for an unknown name, and logs each name once.</summary>
    public static T? Create(string? name)
    {
        if (TryCreate(name, out var created)) return created;
        TwLog.ChillLogger.LogErrorOnce($"Couldn't create {name} (Assignable from {typeof(T).Name})", name.IsNonEmpty() ? name : "Unnamed");
        return null;
    }

    /// <summary>Does not log. Constructor parameters that <paramref name="arguments"/> lacks are services.</summary>
    public static bool TryCreate(string? name, [NotNullWhen(true)] out T? created, params object[] arguments)
    {
        created = null;
        if (name is not null && Kinds.TryGetValue(name, out var kind)) BootstrapInstaller.TryInstantiate(kind, out created, arguments);
        return created is not null;
    }

    private static Dictionary<string, Type> FindKinds()
    {
        var kinds = new Dictionary<string, Type>();
        foreach (var kind in TwSharp.GetTypesAssignableFrom<T>()) kinds[kind.Name] = kind;
        return kinds;
    }
}

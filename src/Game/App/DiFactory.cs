using System.Diagnostics.CodeAnalysis;

namespace Game.App;

/// <summary>Creates a kind of <typeparamref name="T"/> from the class name that balance data gives; no other class can be named.</summary>
public static class DiFactory<T> where T : class
{
    private static readonly Dictionary<string, Type> Kinds = FindKinds();

    /// <summary>The concrete kinds by their short class names.</summary>
    public static IReadOnlyDictionary<string, Type> GetAll() => Kinds;

    /// <summary>Null, with one error for each name, when there is no such kind.</summary>
    public static T? Create(string? name)
    {
        if (TryCreate(name, out var created)) return created;
        TwLog.ChillLogger.LogErrorOnce($"Couldn't create {name} (Assignable from {typeof(T).Name})", name.IsNonEmpty() ? name : "Unnamed");
        return null;
    }

    /// <summary>The silent form. Constructor parameters come from <paramref name="arguments"/> by type, else from the container.</summary>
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

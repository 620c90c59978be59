namespace Tarnwick.Utils;

/// <summary>For each base class, the subclasses that the decoder may create, by class tag.</summary>
public static partial class TaggedTypes
{
    /// <summary>Incremented by every registration.</summary>
    public static int Version => World.Local<Registry>().Version;

    /// <summary>Null for a class that does not implement <see cref="IGotClassTag"/>.</summary>
    public static DerrivedList? TryGetOrCreate(Type type) =>
        type.IsAssignableTo(typeof(IGotClassTag)) ? World.Local<Registry>().Configs.TryGet(type) ?? new DerrivedList(type) : null;

    public static void RegisterType(DerrivedList cfg, Type type)
    {
        var registry = World.Local<Registry>();
        registry.Configs[type] = cfg;
        registry.Version++;
    }

    /// <summary>Declares a class's tag, which must be unique among the subclasses of its base.</summary>
    [AttributeUsage(AttributeTargets.Class, Inherited = false)]
    public sealed class Tag(string tag, string? displayName = null, bool allowMultiplePerList = true) : Attribute
    {
        public string ClassTag { get; } = tag;

        public string DisplayName { get; } = displayName ?? tag;

        public bool AllowDuplicates { get; } = allowMultiplePerList;
    }

    private sealed class Registry
    {
        public Dictionary<Type, DerrivedList> Configs { get; } = [];

        public int Version { get; set; }
    }
}

/// <summary>The tagged subclasses of <typeparamref name="T"/>.</summary>
public static class TaggedTypes<T>
{
    public static TaggedTypes.DerrivedList? DerrivedList => TaggedTypes.TryGetOrCreate(typeof(T));
}

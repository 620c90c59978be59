namespace Tarnwick.Utils;

/// <summary>A set that <see cref="PlainJson"/> stores as the list "_values".</summary>
public abstract partial class SerializableHashSet<T> : HashSet<T>, ISerializationHooks
{
    [Stored] private List<T>? _values;

    public void OnBeforeSerialize() => _values = [.. this];

    public void OnAfterDeserialize()
    {
        Clear();
        UnionWith(_values ?? []);
    }
}

/// <summary>A stored set of enumeration values, read and written as flags.</summary>
public abstract partial class SerializableHashSetForEnum<T> : SerializableHashSet<T> where T : struct, Enum
{
    public bool this[T member] { get => Contains(member); set => this.SetContains(member, value); }
}

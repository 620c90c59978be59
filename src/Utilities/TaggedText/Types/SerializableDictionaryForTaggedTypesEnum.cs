namespace Tarnwick.Utils;

/// <summary>
/// At most one object of each tagged subclass, by class tag. <see cref="PlainJson"/> stores it as three parallel lists.
/// </summary>
public partial class SerializableDictionaryForTaggedTypesEnum<T> : Dictionary<string, T>, ISerializationHooks, IGotReadOnlyName
    where T : class, IGotClassTag
{
    // The names of the fields are the names in the stored text.
    [Stored] private List<string> keys = [];
    [Stored] private List<string> values = [];
    [Stored] private List<SerializationMode> modes = [];

    /// <summary>
    /// The tags of entries whose class is gone. They keep these tags: under its own one, the object that stands in for them would replace
    /// the real object of its class.
    /// </summary>
    private readonly HashSet<string> _unknownTags = [];

    /// <summary>How an object was made into text.</summary>
    public enum SerializationMode { Json, ICfg }

    public TaggedTypes.DerrivedList Cfg => TaggedTypes<T>.DerrivedList!;

    public bool TryGet<M>(out M? value) where M : class, T
    {
        var found = TryGetValue(TagOf<M>(), out var stored);
        value = stored as M;
        return found;
    }

    public M GetOrCreate<M>() where M : class, T, new()
    {
        if (TryGet(out M? value)) return value!;

        value = new M();
        this[TagOf<M>()] = value;
        return value;
    }

    /// <summary>The name of the class or namespace that encloses <typeparamref name="T"/>.</summary>
    public virtual string GetReadOnlyName()
    {
        var parts = typeof(T).FullName!.Split('.', '+');
        return parts.Length > 1 ? parts[^2] : parts[0];
    }

    public virtual void OnBeforeSerialize()
    {
        ClearLists();
        foreach (var (tag, value) in this) Log.Guard(() => Write(tag, value), this);
    }

    public virtual void OnAfterDeserialize()
    {
        Clear();
        if (keys.Count != values.Count)
        {
            Log.Error($"there are {keys.Count} keys and {values.Count} values after deserialization. "
                + "Make sure that both key and value types are serializable.");
        }
        else if (Cfg.Types.Count == 0)
        {
            Log.Error("Found no Tagged Types derrived from {0} ".F(typeof(T)));
        }
        else
        {
            for (var i = 0; i < keys.Count; i++) Log.Guard(i, index => Add(keys[index], Read(index)), this);
        }

        ClearLists();
    }

    private void ClearLists()
    {
        keys = [];
        values = [];
        modes = [];
    }

    private string TagOf<M>() => Cfg.GetTag(typeof(M)) ?? throw new ArgumentException($"{typeof(M).Name} has no class tag");

    private void Write(string tag, T value)
    {
        var text = value is ICfg cfg ? cfg.Encode()?.ToString() ?? "" : PlainJson.ToJson(value);
        keys.Add(_unknownTags.Contains(tag) ? tag : value.ClassTag);
        values.Add(text);
        modes.Add(value is ICfg ? SerializationMode.ICfg : SerializationMode.Json);
    }

    private T Read(int index)
    {
        var type = Cfg.TaggedTypes.TryGet(keys[index]);
        if (type is null)
        {
            type = Cfg.Types[0];
            _unknownTags.Add(keys[index]);
            Log.Error($"Could not find a class derived from {typeof(T).FullName} for Tag {keys[index]}. Using Default ({type.Name})");
        }

        if (modes.TryGet(index) == SerializationMode.Json)
            return (T?)PlainJson.FromJson(values[index], type) ?? throw new InvalidDataException($"{keys[index]} has no value");

        var value = (T)Activator.CreateInstance(type)!;
        if (value is ICfg cfg) cfg.Decode(new CfgData(values[index]));
        else Log.Error($"{type.Name} is not ICfg");
        return value;
    }
}

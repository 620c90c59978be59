/*
 * Draws the stored collections as editable pages. The general dictionary and set leave the work to
 * a ready-made editor, while the enumeration variants walk through the enumeration, so that values
 * not stored yet show up too. In the enumeration dictionary, _entered decides between the list and
 * one open entry, which InspectElementInList passes on to InspectElement.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public partial class SerializableDictionary<TKey, TValue> : IDUVO
{
    /// <summary>Whether the page has a button that adds an entry.</summary>
    protected virtual bool CanAdd => true;

    protected virtual string ElementName => "New " + GetReadOnlyName();

    /// <summary>
    /// Made once and kept, so later changes of the names or of CanAdd do not reach it.
    /// </summary>
    protected virtual CollectionInspectorMeta CollectionMeta => field ??=
        new CollectionInspectorMeta(GetReadOnlyName().Replace("Dictionary", ""), showAddButton: CanAdd) { ElementName = ElementName };

    public virtual void Inspect() => CollectionMeta.Edit_Dictionary(this).Nl();
}

public abstract partial class SerializableDictionary_ForEnum<TKey, TValue>
{
    /// <summary>
    /// The open entry's position in the enumeration, not its numeric value; -1 while the list is
    /// shown.
    /// </summary>
    private int _entered = -1;

    /// <summary>Every value of the enumeration, with what is stored for it or a button that creates that.</summary>
    public override void Inspect()
    {
        typeof(TKey).FullName.DuvoLabel(Styles.ListLabel).Nl();
        // Runs over the enumeration and not over the dictionary, so drawing an element may add or
        // replace entries meanwhile.
        foreach (var (index, key) in Enum.GetValues<TKey>().Index()) InspectElementInList(key, index);
    }

    protected virtual void InspectElementInList(TKey key, int index)
    {
        var name = key.ToString();
        if (!TryGetValue(key, out var value))
        {
            if (_entered == -1 && $"Create {name}".DuvoLabel().Click().Nl()) Create(key);
        }
        else if (_entered == -1 && value is IDUVO_ListInspect row)
        {
            if (name.DuvoLabel("Click to Copy to Clipboard", 90).ClickLabel()) SetCopyPasteBuffer(name);
            row.InspectInList(ref _entered, index);
            this[key] = (TValue)row; // A struct's row is a copy.
            Nl();
        }
        else if (name.DuvoLabel().IsEntered(ref _entered, index).Nl())
        {
            InspectElement(key);
        }
    }

    protected virtual void InspectElement(TKey key)
    {
        // A struct is boxed here and edited as a copy, so a change has to be written back.
        object? value = this[key];
        if (value is null) "NULL".DuvoLabel().Nl();
        else if (Nested_Inspect(ref value)) this[key] = (TValue)value!;
    }
}

public abstract partial class SerializableHashSet<T> : IDUVO
{
    private int _inspectedElement = -1;

    public virtual void Inspect() => Edit_HashSet(this, ref _inspectedElement, out _);
}

public abstract partial class SerializableHashSetForEnum<T>
{
    private string? _search = "";

    /// <summary>A check box for every value of the enumeration.</summary>
    public override void Inspect()
    {
        "Search".DuvoLabel(70).Edit(ref _search).Nl();
        foreach (var member in Enum.GetValues<T>())
        {
            var name = member.GetNameForInspector();
            // The search is case-sensitive: "fire" does not find "Fire".
            if (!name.Contains(_search ?? "")) continue;

            // An indexer cannot be passed by ref, hence the local; the indexer's setter then adds
            // or removes the member.
            var isContained = this[member];
            if (name.DuvoLabel().ToggleIcon(ref isContained).Nl()) this[member] = isContained;
        }
    }
}

/*
 * Draws the dictionary and, while no entry is open, a selector that adds an object of the chosen
 * class under its tag.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public partial class SerializableDictionaryForTaggedTypesEnum<T> : IDUVO
{
    private int _inspected = -1;
    private Type? _selectedType;

    public virtual void Inspect()
    {
        GetReadOnlyName().DuvoLabel().Edit_Dictionary(this, ref _inspected).Nl();
        if (_inspected != -1) return;

        "Tag".DuvoLabel().Write();
        Cfg.Inspect_Select(ref _selectedType).Nl();
        if (_selectedType is null || Cfg.GetTag(_selectedType) is not { } tag) return;

        // The indexer would silently replace an object already stored under the tag, so creation
        // is offered only for a free one.
        if (ContainsKey(tag)) "Type {0} is already in the Dictionary".F(_selectedType).DuvoLabel().WriteHint();
        else if ("Create {0}".F(_selectedType).DuvoLabel().Click().Nl()) this[tag] = (T)Activator.CreateInstance(_selectedType)!;
    }
}

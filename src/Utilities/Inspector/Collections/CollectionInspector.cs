using System.Collections;

namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>The search of the collections that are drawn without a meta, of which one at a time is searched.</summary>
    public static SearchData defaultSearchData => World.Local<SearchData>();

    internal static CollectionInspector collectionInspector => World.Local<CollectionInspector>();
}

/// <summary>What the collection editors of a world share.</summary>
internal sealed class CollectionInspector
{
    private const int MostSectionStarts = 100;

    private readonly Dictionary<object, int> _sectionStarts = new(ReferenceEqualityComparer.Instance);
    private readonly CountlessBool _selected = new();

    /// <summary>The number of the element that is being drawn, or -1.</summary>
    public int Index { get; set; } = -1;

    /// <summary>The label of the collection that is being drawn.</summary>
    public duvo.TextLabel Label { get; set; }

    /// <summary>The key that the current row already shows.</summary>
    public string? ShownKey { get; set; }

    /// <summary>The header has drawn the button that leads back from an entered element.</summary>
    public bool IsWayBackDrawn { get; set; }

    /// <summary>The collection that shows its last section next, because an element was added there.</summary>
    public object? Lengthened { get; set; }

    /// <summary>The list that is being organised.</summary>
    public IList? OrganisedList { get; set; }

    /// <summary>The array that is being organised.</summary>
    public Array? OrganisedArray { get; set; }

    /// <summary>The element that was entered last in a collection without a meta.</summary>
    public object? PreviouslyEntered { get; set; }

    /// <summary>For lists without a meta.</summary>
    public bool AllowsDuplicates { get; set; }

    /// <summary>Elements that wait to be pasted.</summary>
    public CopiedElements? Copied { get; set; }

    /// <summary>What the collection that is being drawn is called; one without a header is called after its elements.</summary>
    public string LabelFor<T>() => Label.IsInitialized ? Label : typeof(T).ToDuvoStringType();

    public HeaderScope StartHeader(duvo.TextLabel label)
    {
        Label = label;
        return new HeaderScope(this);
    }

    public void EndHeader()
    {
        Label = default;
        ShownKey = null;
        IsWayBackDrawn = false;
    }

    /// <summary>The first row that is shown of a collection without a meta.</summary>
    public int GetSectionStart(object collection)
    {
        if (!_sectionStarts.TryGetValue(collection, out var start)) SetSectionStart(collection, start, "Inspector Indexes > 100. Clearing");
        return start;
    }

    public void SetSectionStart(object collection, int start) =>
        SetSectionStart(collection, start, "Collection Inspector Indexes > 100. Clearing...");

    /// <summary>Whether the rows of a collection are replaced by ones with which it is organised.</summary>
    public bool IsOrganised(object collection) => collection == OrganisedList || collection == OrganisedArray;

    public List<int> GetSelected(CollectionInspectorMeta? meta) => meta?.GetSelectedElements() ?? _selected.GetItAll();

    public void SetSelected(CollectionInspectorMeta? meta, int index, bool value)
    {
        if (meta is null) _selected[index] = value;
        else meta.SetIsSelected(index, value);
    }

    private void SetSectionStart(object collection, int start, string complaint)
    {
        if (_sectionStarts.Count > MostSectionStarts)
        {
            Log.Error(complaint);
            _sectionStarts.Clear();
        }

        _sectionStarts[collection] = start;
    }

    /// <summary>A collection from its header to its last row.</summary>
    public readonly struct HeaderScope(CollectionInspector state) : IDisposable
    {
        public void Dispose() => state.EndHeader();
    }
}

namespace Tarnwick.Inspect;

/// <summary>What the editor of a collection offers.</summary>
[Flags]
public enum CollectionInspectParams
{
    None = 0,
    allowDeleting = 1,
    allowReordering = 2,
    showAddButton = 4,
    showEditListButton = 8,
    showSearchButton = 16,
    showDictionaryKey = 32,
    allowDuplicates = 64,
    showCopyPasteOptions = 128,
    nameIsDictionaryKey = 256,
}

/// <summary>
/// How a page shows one collection, and where the user is in it. A page keeps it beside the collection and passes it to every editor call.
/// </summary>
public sealed class CollectionInspectorMeta : IDUVO, ICfg
{
    private const string EnteredTag = "ind";

    private readonly UnNullable<ElementData> _elementDatas = new();
    private readonly duvo.EnterExitContext _context = new();
    private readonly PlayerPrefValue.Int? _playerPref;
    private CollectionInspectParams _config;
    private string? _elementName;
    private int _entered = -1;
    private bool _isLoaded = true;

    public CollectionInspectorMeta() =>
        _config = CollectionInspectParams.allowDeleting | CollectionInspectParams.allowReordering | CollectionInspectParams.showAddButton;

    /// <param name="playerPrefsIndex">With an id, the entered element is remembered on this device.</param>
    public CollectionInspectorMeta(string? labelName, bool allowDeleting = true, bool allowReordering = true, bool showAddButton = true,
        bool showEditListButton = true, bool showSearchButton = true, bool showDictionaryKey = true, bool showCopyPasteOptions = false,
        bool nameIsDictionaryKey = true, string? playerPrefsIndex = null)
    {
        Label = labelName;
        this[CollectionInspectParams.allowDeleting] = allowDeleting;
        this[CollectionInspectParams.allowReordering] = allowReordering;
        this[CollectionInspectParams.showAddButton] = showAddButton;
        this[CollectionInspectParams.showEditListButton] = showEditListButton;
        this[CollectionInspectParams.showSearchButton] = showSearchButton;
        this[CollectionInspectParams.showDictionaryKey] = showDictionaryKey;
        this[CollectionInspectParams.showCopyPasteOptions] = showCopyPasteOptions;
        this[CollectionInspectParams.nameIsDictionaryKey] = nameIsDictionaryKey;
        if (playerPrefsIndex.IsNullOrEmpty()) return;

        _playerPref = new PlayerPrefValue.Int("duvo/Col/" + playerPrefsIndex, -1);
        _isLoaded = false;
    }

    public string? Label { get; set; } = "list";

    /// <summary>What one element is called; the label unless it is set.</summary>
    public string? ElementName
    {
        get => _elementName.IsNullOrEmpty() ? Label : _elementName;
        set => _elementName = value;
    }

    /// <summary>The position of the element whose page is open, or -1.</summary>
    public int InspectedElement
    {
        get => Entered;
        set
        {
            Entered = Math.Max(-1, value);
            _playerPref?.SetValue(Entered);
        }
    }

    /// <summary>Writing true has no effect.</summary>
    public bool IsAnyEntered
    {
        get => Entered != -1;
        set
        {
            if (!value) InspectedElement = -1;
        }
    }

    /// <summary>Chooses the number of rows that are shown at once from the number of elements.</summary>
    public bool useOptimalShowRange { get; set; } = true;

    /// <summary>The number of rows that are shown at once otherwise.</summary>
    public int itemsToShow { get; set; } = 10;

    public SearchData searchData { get; } = new();

    /// <summary>The entered element, by reference: editors change it directly and call <see cref="OnChanged"/>.</summary>
    internal ref int Entered
    {
        get
        {
            // Read on first use, because the preferences need a world, and some pages are created without one.
            if (!_isLoaded) _entered = Math.Max(-1, _playerPref!.GetValue());
            _isLoaded = true;
            return ref _entered;
        }
    }

    internal int PreviouslyInspected { get; set; } = -1;

    internal int SectionStart { get; set; }

    internal bool IsOptionsPageOpen { get; set; }

    /// <summary>Whether all of these options are on.</summary>
    public bool this[CollectionInspectParams options]
    {
        get => (_config & options) == options;
        set => _config = value ? _config | options : _config & ~options;
    }

    /// <summary>What is remembered about an element; null if there is nothing.</summary>
    public ElementData? this[int index] => _elementDatas.GetIfExists(index);

    /// <summary>For a collection whose elements others rely on: they can be entered, but not added, removed or moved.</summary>
    public static CollectionInspectorMeta Fixed(string label) => new(label, allowDeleting: false, allowReordering: false,
        showAddButton: false, showEditListButton: false, nameIsDictionaryKey: false);

    /// <summary>Remembers the entered element on this device.</summary>
    public void OnChanged() => InspectedElement = Entered;

    /// <summary>The positions of the selected elements, ascending.</summary>
    public List<int> GetSelectedElements()
    {
        _elementDatas.GetAllObjs(out var indexes);
        return indexes.FindAll(GetIsSelected);
    }

    public bool GetIsSelected(int ind) => this[ind]?.selected ?? false;

    public void SetIsSelected(int ind, bool value)
    {
        if (value) _elementDatas[ind]?.selected = true;
        else this[ind]?.selected = false;
    }

    public CfgEncoder Encode() => new CfgEncoder().Add_IfNotNegative(EnteredTag, Entered);

    public void DecodeTag(string key, CfgData data)
    {
        if (key == EnteredTag) InspectedElement = data.ToInt();
    }

    void IDUVO.Inspect()
    {
        using var context = _context.StartContext();
        duvo.Nl();
        if (!_context.IsAnyEntered)
        {
            var label = Label;
            if ("List Label".DuvoLabel(70).Edit(ref label).Nl()) Label = label;
            "Config".DuvoLabel().Edit_EnumFlags(ref _config).Nl();
        }

        if ("Elements".DuvoLabel().IsEntered().Nl()) _elementDatas.Try_Nested_Inspect();
    }
}

/// <summary>What a <see cref="CollectionInspectorMeta"/> remembers about one element.</summary>
public sealed class ElementData
{
    public bool selected { get; set; }
}

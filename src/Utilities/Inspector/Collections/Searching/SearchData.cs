namespace Tarnwick.Inspect;

/// <summary>A search box for one collection, and the elements that it has found so far.</summary>
public sealed class SearchData
{
    private const string FieldName = "_duvoSearchField";
    private const int ButtonSize = 27;
    private const int RefreshSize = 20;

    private readonly List<int> _matches = [];
    private string? _text;
    private string[] _words = [];
    private bool _needsAttention;
    private int _countSearched = -1;
    private int _checked;
    private int _drawsUntilFocus;

    /// <summary>The collection whose search box is open.</summary>
    public object? FilteredList { get; private set; }

    public string? SearchedText => _text;

    /// <summary>The first match that is shown.</summary>
    internal int SectionStart { get; set; }

    /// <summary>The positions of the elements found so far, ascending.</summary>
    internal IReadOnlyList<int> Matches => _matches;

    /// <summary>Every element has been checked.</summary>
    internal bool IsComplete => _checked >= _countSearched;

    /// <summary>Searches again, for elements that have changed.</summary>
    public void Refresh() => Restart(-1);

    /// <summary>Goes on in a collection that its page makes anew in every pass.</summary>
    internal void Follow(object? collection)
    {
        if (FilteredList is null || collection is null || FilteredList == collection) return;

        FilteredList = collection;
        _countSearched = -1;
    }

    internal void Close()
    {
        FilteredList = null;
        duvo.UnFocus();
    }

    /// <summary>The button in a header that opens and closes the search box.</summary>
    /// <param name="label">What is searched, for the tooltip.</param>
    internal void DrawButton(object? collection, string label)
    {
        if (collection is null) return;

        if (label == "") label = collection.ToString() ?? "";
        if (FilteredList == collection && Key.Up.IsDown()) Close();

        var isOpen = FilteredList == collection;
        var changes = duvo.ChangeTrackStart();
        if (isOpen)
        {
            var hint = $"{Icon.Hide.GetTranslations()} {Icon.Search.GetTranslations()} {label}";
            if (Icon.FoldedOut.ClickUnFocus(hint, ButtonSize)) isOpen = false;
        }

        if (!isOpen && !duvo.collectionInspector.IsOrganised(collection))
        {
            if (Icon.Search.ClickUnFocus($"{Icon.Search.GetTranslations()} {label}", ButtonSize))
            {
                isOpen = true;
                _drawsUntilFocus = 2;
                duvo.FocusedName = FieldName;
            }
        }

        if (isOpen)
        {
            Icon.Warning.Draw("Filter by warnings", duvo.defaultButtonSize);
            if (duvo.ToggleIcon(ref _needsAttention)) Refresh();
        }

        if (!changes) return;

        // Collections can share this search, so the matches may be those of another one.
        if (isOpen && FilteredList != collection) Refresh();
        FilteredList = isOpen ? collection : null;
    }

    /// <summary>The search box, if it is open for this collection.</summary>
    /// <returns>Whether there is something to search for.</returns>
    internal bool DrawBox(object collection)
    {
        if (FilteredList != collection) return false;

        duvo.Nl();
        Icon.Search.Draw(duvo.defaultButtonSize);
        duvo.NameNextForFocus(FieldName);
        var searched = _text;
        duvo.Edit(ref _text);
        if (Icon.Refresh.Click("Search again", RefreshSize).Nl() || _text != searched)
        {
            Refresh();
            _words = _text?.Split([' ', '.'], StringSplitOptions.RemoveEmptyEntries) ?? [];
        }

        // The focus is set again, because the text field did not exist yet when the search was opened.
        if (_drawsUntilFocus > 0 && --_drawsUntilFocus == 0) duvo.FocusedName = FieldName;
        return _needsAttention || _words.Length > 0;
    }

    /// <summary>Searches on until there are enough matches. Elements checked in earlier passes are not checked again.</summary>
    /// <param name="getSearched">What is searched in place of an element.</param>
    internal void FindMatches<T>(IReadOnlyCollection<T> collection, int wanted, Func<T, object?>? getSearched)
    {
        if (collection.Count != _countSearched) Restart(collection.Count);
        if (_matches.Count >= wanted || IsComplete) return;

        foreach (var element in collection.Skip(_checked))
        {
            var position = _checked++;
            if (IsMatch(getSearched is null ? element : getSearched(element))) _matches.Add(position);
            if (_matches.Count >= wanted) return;
        }
    }

    private bool IsMatch(object? element)
    {
        if (_needsAttention && (element as INeedAttention)?.NeedAttention().IsNullOrEmpty() != false) return false;

        return _words.Length == 0 || duvo.IsFoundBy(element, _words);
    }

    private void Restart(int count)
    {
        _countSearched = count;
        _checked = 0;
        _matches.Clear();
        SectionStart = Math.Max(0, Math.Min(SectionStart, count - 1));
    }
}

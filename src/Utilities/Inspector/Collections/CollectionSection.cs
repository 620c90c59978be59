namespace Tarnwick.Inspect;

/// <summary>Draws the rows of a collection that show in one pass, between arrows to the rows before and after them.</summary>
/// <param name="getSearched">What the search sees in place of an element.</param>
/// <param name="getId">Tells the rows apart, if the elements do not.</param>
internal sealed class CollectionSection<T>(IReadOnlyCollection<T> collection, CollectionInspectorMeta? meta = null,
    Func<T, object?>? getSearched = null, Func<T, int>? getId = null)
{
    private const int ArrowWidth = 190;
    private const int ArrowHeight = 20;

    private readonly CollectionInspector _state = duvo.collectionInspector;
    private readonly SearchData _search = meta?.searchData ?? duvo.defaultSearchData;
    private readonly int _size = SectionSize.For(collection.Count, meta);
    private bool _isSearching;
    private bool _isMoved;
    private int _start;
    private int _end;

    /// <summary>The position of the current element in the collection.</summary>
    public int Index { get; private set; }

    // The last row of a section is the first one of the next.
    private int Step => Math.Max(1, _size - 1);

    private int Found => _isSearching ? _search.Matches.Count : collection.Count;

    /// <summary>
    /// Yields each element for its row to be drawn. Only <see cref="RemoveCurrent"/> may change the collection before the last row.
    /// </summary>
    public IEnumerable<T> Rows()
    {
        using var background = duvo.Styles.Background.List.SetDisposible();
        var changes = duvo.ChangeTrackStart();
        FindStart();
        DrawHeader();
        duvo.Nl();
        if (Found == 0) (_isSearching ? "Nothing found" : "Empty").DuvoLabel().WriteHint();
        duvo.Styles.InList = true;
        try
        {
            foreach (var (row, element) in _isSearching || collection is not IReadOnlyList<T> list ? SnapshotRows() : LiveRows(list))
            {
                _state.Index = Index;
                TintRow(row);
                using var subject = duvo.StartSubject(getId?.Invoke(element) ?? duvo.IdOf(element));
                yield return element;
                duvo.RestoreBGColor();
            }
        }
        finally
        {
            // In finally, because the caller may stop the enumeration after any row.
            duvo.RestoreBGColor();
            duvo.Styles.InList = false;
        }

        DrawFooter();
        duvo.Nl();
        if (changes || _isMoved) SaveStart();
    }

    /// <summary>Removes the current element from a list. The next one moves into its place.</summary>
    public void RemoveCurrent(IList<T> list)
    {
        list.RemoveAt(Index);
        Index--;
        _end--;
    }

    private IEnumerable<(int Row, T Element)> LiveRows(IReadOnlyList<T> list)
    {
        _end = Math.Min(list.Count, _start + _size);
        for (Index = _start; Index < _end && Index < list.Count; Index++) yield return (Index, list[Index]);
    }

    // Other collections are slow to read by position and must not change while they are enumerated.
    private IEnumerable<(int Row, T Element)> SnapshotRows()
    {
        _end = Math.Min(collection.Count, _start + _size);
        var positions = _isSearching ? _search.Matches.Skip(_start).Take(_size).ToArray() : [.. Enumerable.Range(_start, _end - _start)];
        var elements = ReadElements(positions);
        for (var i = 0; i < elements.Count; i++)
        {
            Index = positions[i];
            yield return (_start + i, elements[i]);
        }
    }

    private List<T> ReadElements(int[] positions)
    {
        if (collection is IReadOnlyList<T> list) return [.. positions.Select(position => list[position])];

        var elements = new List<T>(positions.Length);
        if (positions is not [var first, ..]) return elements;

        var index = first;
        foreach (var element in collection.Skip(first))
        {
            if (index++ == positions[elements.Count]) elements.Add(element);
            if (elements.Count == positions.Length) break;
        }

        return elements;
    }

    private void FindStart()
    {
        var isLastRequested = _state.Lengthened == collection;
        if (isLastRequested)
        {
            _state.Lengthened = null;
            _search.Close();
        }

        _isSearching = _search.DrawBox(collection);
        if (_isSearching) _search.FindMatches(collection, wanted: 0, getSearched);
        _start = _isSearching ? _search.SectionStart : meta?.SectionStart ?? _state.GetSectionStart(collection);
        if (_isSearching) _search.FindMatches(collection, _start + _size, getSearched);

        // The collection may have shrunk since.
        while (_start > 0 && _start >= Found) _start = Math.Max(0, _start - _size);
        if (collection.Count <= _size) _start = 0;
        if (isLastRequested) MoveToLast();
    }

    private void SaveStart()
    {
        if (_isSearching) _search.SectionStart = _start;
        else if (meta is not null) meta.SectionStart = _start;
        else _state.SetSectionStart(collection, _start);
    }

    private void MoveTo(int start)
    {
        _start = start;
        _isMoved = true;
    }

    private void MoveToLast() => MoveTo(Math.Max(0, Found - _size));

    private void DrawHeader()
    {
        if (collection.Count <= _size || (collection.Count < 2 * _size && _start == 0)) return;

        duvo.Nl();
        if (_start == 0)
        {
            Icon.UpLast.Write("Is the first section of the list.", ArrowWidth, ArrowHeight);
        }
        else
        {
            if (_start > _size && Icon.UpLast.ClickUnFocus("To First element")) MoveTo(0);
            if (ArrowClick(Icon.Up, "To previous elements of the list. ")) MoveTo(_start - Step is var start and > 1 ? start : 0);
            $".. {_start - 1}; ".DuvoLabel().Write();
        }

        duvo.Nl();
    }

    private void DrawFooter()
    {
        var isComplete = !_isSearching || _search.IsComplete;
        var hasMore = !isComplete || Found > _end;
        if (_start == 0 && !hasMore) return;

        duvo.Nl();
        if (!hasMore)
        {
            Icon.DownLast.Write("Is the last section of the list. ", ArrowWidth, ArrowHeight);
            return;
        }

        if (ArrowClick(Icon.Down, "To next elements of the list. ")) MoveTo(_start + Step);
        if (Icon.DownLast.ClickUnFocus("To Last element"))
        {
            if (_isSearching) _search.FindMatches(collection, int.MaxValue, getSearched);
            MoveToLast();
        }

        if (isComplete) $"+ {Found - _end}".DuvoLabel().Write();
    }

    // A wide button, because it is the usual way through a long list.
    private static bool ArrowClick(Icon icon, string hint)
    {
        duvo.CheckLine();
        return Gui.Button(new GuiContent(icon.GetIcon(), hint), Gui.Width(ArrowWidth), Gui.MaxHeight(ArrowHeight))
            .FeedChanges_Internal(LatestInteractionEvent.Click).UnfocusOnChange();
    }

    // Every second row gets a background, blue and red in turn, so that long rows are easier to follow.
    private static void TintRow(int row)
    {
        if (row % 4 == 1) duvo.SetBgColor(duvo.Styles.listReadabilityBlue);
        if (row % 4 == 3) duvo.SetBgColor(duvo.Styles.listReadabilityRed);
    }
}

/// <summary>How many rows of a collection show at once.</summary>
internal static class SectionSize
{
    private static int Usual => duvo.PaintingGameViewUI ? 10 : 20;

    public static int For(int count, CollectionInspectorMeta? meta) =>
        meta is null ? Usual
        : meta.useOptimalShowRange ? Optimal(count)
        : Math.Max(1, meta.itemsToShow);

    // Fills the last section as evenly as possible. A size that divides the count is not preferred, because sections overlap by a row.
    private static int Optimal(int count)
    {
        if (count < Usual || count > 3 * Usual) return Usual;

        return Enumerable.Range(Usual - 2, 4).MinBy(size => size - count % size);
    }
}

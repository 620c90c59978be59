namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>
    /// Replaces a list's rows by ones with which its elements can be moved, removed and given another class, and offers tools for several
    /// elements at once. One list at a time is organised.
    /// </summary>
    /// <returns>Whether it is this one.</returns>
    private static bool OrganiseList<T>(List<T> list, CollectionInspectorMeta? listMeta)
    {
        var state = collectionInspector;
        if (state.OrganisedList == list)
        {
            if (Icon.Done.ClickUnFocus(Msg.FinishMovingCollectionElements, OrganiseButtonSize)) state.OrganisedList = null;
        }
        else if (!IsSearched(list, listMeta) && listMeta?[CollectionInspectParams.showEditListButton] != false)
        {
            if (Icon.Edit.ClickUnFocus(Msg.MoveCollectionElements, OrganiseButtonSize).IgnoreChanges(LatestInteractionEvent.Click))
                state.OrganisedList = list;
        }

        if (state.OrganisedList != list) return false;

        Nl();
        if (PaintingGameViewUI) DrawOrganisedRows(list, listMeta);
        new ListTools<T>(list, listMeta).Draw();
        return true;
    }

    private static void DrawOrganisedRows<T>(List<T> list, CollectionInspectorMeta? listMeta)
    {
        var classes = typeof(T).TryGetDerivedClasses();
        var section = new CollectionSection<T>(list, listMeta);
        foreach (var shown in section.Rows())
        {
            var (element, i) = (shown, section.Index);
            if (ClickMove(i, list.Count, listMeta) is var offset and not 0) list.Swap(i, i + offset);
            switch (ClickRemove(element, listMeta))
            {
                case Removal.Remove: section.RemoveCurrent(list); break;
                case Removal.MakeNull: list[i] = default!; break;
                default:
                    if (SelectClass(ref element, classes)) list[i] = element;
                    break;
            }

            WriteElement(element);
            Nl();
        }
    }

    /// <summary>The line of tools under a list that is being organised.</summary>
    private sealed class ListTools<T>(List<T> list, CollectionInspectorMeta? meta)
    {
        private readonly CollectionInspector _state = collectionInspector;
        private readonly bool _holdsEngineObjects = typeof(T).IsPlexoObject();
        private List<int> _selected = [];

        private bool AllowsDeleting => meta?[CollectionInspectParams.allowDeleting] != false;

        private bool AllowsDuplicates
        {
            get => meta?[CollectionInspectParams.allowDuplicates] ?? _state.AllowsDuplicates;
            set
            {
                if (meta is null) _state.AllowsDuplicates = value;
                else meta[CollectionInspectParams.allowDuplicates] = value;
            }
        }

        public void Draw()
        {
            _selected = _state.GetSelected(meta).FindAll(index => index < list.Count);
            DrawSelection();
            DrawSorting();
            if (_state.Copied is { } copied) DrawPasting(copied);
            else if (_selected.Count > 0) DrawCopying();
            if (_state.Copied?.Source != list && AllowsDeleting) DrawDeleting();
            if (meta is not null && DrawOptionsPage(meta)) return;
            if (_holdsEngineObjects || _state.Copied is { Source.Count: > 0 }) DrawDuplicatesToggle();
        }

        private static bool IsClicked(Icon icon, string? hint, LatestInteractionEvent kind = LatestInteractionEvent.Click) =>
            icon.ClickUnFocus(hint).IgnoreChanges(kind);

        private void DrawSelection()
        {
            var selects = _selected.Count == 0;
            if (!(selects ? Icon.SelectAll : Icon.DeSelectAll).Click().IgnoreChanges(LatestInteractionEvent.Click)) return;

            for (var i = 0; i < list.Count; i++) _state.SetSelected(meta, i, selects);
        }

        private void DrawSorting()
        {
            if (list.Count < 2 || !typeof(T).IsAssignableTo(typeof(IGotIndex))) return;

            if (Icon.Down.Click("Sort Ascending")) Sort(static elements => elements.OrderBy(IndexOf));
            else if (Icon.Up.Click("Sort Descending")) Sort(static elements => elements.OrderByDescending(IndexOf));
        }

        private static int IndexOf(T element) => ((IGotIndex)element!).IndexForInspector;

        private void Sort(Func<IEnumerable<T>, IEnumerable<T>> sort)
        {
            var missing = list.FindAll(static element => element.IsNullOrDestroyed_Obj());
            T[] sorted = [.. sort(list.Where(static element => !element.IsNullOrDestroyed_Obj())), .. missing];
            list.Clear();
            list.AddRange(sorted);
        }

        private void DrawPasting(CopiedElements copied)
        {
            if (IsClicked(Icon.Close, "Clean buffer", LatestInteractionEvent.Exit))
            {
                _state.Copied = null;
                return;
            }

            var isOwn = copied.Source == list;
            var source = copied.ListName;
            if (copied.IsCut)
            {
                if (isOwn || !Icon.Move.ClickUnFocus($"Try Move {(_holdsEngineObjects ? "References Of " : "")}{source}")) return;

                if (copied.MoveTo(list, AllowsDuplicates)) _state.Copied = null;
                return;
            }

            if (isOwn) "DUPLICATE:".DuvoLabel("Selected elements are from this list", 90).Write();
            if (_holdsEngineObjects)
            {
                var hint = Msg.TryDuplicateSelected.GetText();
                if (Icon.Paste.ClickUnFocus(isOwn ? hint : $"{hint} Of {source} to here")) copied.PasteReferences(list, AllowsDuplicates);
            }
            else if (Icon.Paste.ClickUnFocus(isOwn ? "Try to duplicate selected references" : $"Try Add Deep Copy {source}"))
            {
                copied.PasteCopies(list);
            }
        }

        private void DrawCopying()
        {
            var name = _state.LabelFor<T>();
            if (IsClicked(Icon.Copy, "Copy selected elements")) _state.Copied = new CopiedElements(name, list, _selected, isCut: false);
            if (IsClicked(Icon.Cut, "Cut selected elements")) _state.Copied = new CopiedElements(name, list, _selected, isCut: true);
        }

        private void DrawDeleting()
        {
            if (list.Exists(static element => element.IsNullOrDestroyed_Obj()) && Icon.Refresh.ClickUnFocus("Remove all null elements"))
            {
                list.RemoveAll(static element => element.IsNullOrDestroyed_Obj());
                Deselect();
            }

            if (_selected.Count == 0 || list.Count == 0) return;
            if (!Icon.Delete.ClickConfirm("delLstDuvo", list, $"Delete {_selected.Count} Selected")) return;

            for (var i = _selected.Count - 1; i >= 0; i--) list.RemoveAt(_selected[i]);
            Deselect();
        }

        // Also clears flags beyond the end of the list, which would select elements that are added later.
        private void Deselect()
        {
            foreach (var index in _state.GetSelected(meta)) _state.SetSelected(meta, index, value: false);
            _selected.Clear();
        }

        private static bool DrawOptionsPage(CollectionInspectorMeta meta)
        {
            if (!meta.IsOptionsPageOpen) meta.IsOptionsPageOpen = IsClicked(Icon.Config, null, LatestInteractionEvent.Enter);
            else if (IsClicked(Icon.Exit, null, LatestInteractionEvent.Exit)) meta.IsOptionsPageOpen = false;

            if (meta.IsOptionsPageOpen) meta.Nested_Inspect();
            return meta.IsOptionsPageOpen;
        }

        private void DrawDuplicatesToggle()
        {
            var isAllowed = AllowsDuplicates;
            using (IgnoreChangesWithin())
            {
                "Allow Duplicants".DuvoLabel("Will add elements to the list even if they are already there", 120).Toggle(ref isAllowed);
            }

            AllowsDuplicates = isAllowed;
        }
    }
}

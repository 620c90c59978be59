/*
 * Draws one element of a collection as a row and writes the user's changes back to where the
 * element is stored. The list, array and set variants pass a copy of the element to
 * InspectValueInCollection and store it again if the row reports a change and the copy differs.
 * That method draws a missing element, an own row, a copied row, or a name with buttons. Entering
 * an element sets the caller's inspected number to its index, and RememberRow then records the
 * used row in listMeta or collectionInspector. The nested variants draw objects outside of
 * collections.
 */
namespace Tarnwick.Inspect;

public static partial class duvo
{
    private const int ObjectFieldWidth = 200;
    private const int ShortName = 16;
    private const int LongestName = 80;
    private const int LongestNameBesideKey = 48;

    /// <summary>
    /// An element's row: its own one if it has that, otherwise its name and a button that enters it. The editors of collections call this;
    /// pages need it only for collections of their own kind.
    /// </summary>
    /// <param name="inspected">Becomes <paramref name="index"/> when the user enters the element.</param>
    public static ChangesToken InspectValueInCollection<T>(ref T? el, int index, ref int inspected,
        CollectionInspectorMeta? listMeta = null)
    {
        var changes = ChangeTrackStart();
        // The remembered row counts as used again, so it keeps its mark until another row is used.
        // Without listMeta the index is compared with null, which gives false.
        var isUsed = index == listMeta?.PreviouslyInspected;
        if (isUsed) SetBgColor(PreviousInspectedColor);

        if (el.IsNullOrDestroyed_Obj())
        {
            isUsed |= InspectMissing(ref el, index);
        }
        else if (el is IDUVO_ListInspect row)
        {
            InspectOwnRow(row, ref inspected, index);
            // For a struct, row is a boxed copy, and its edits would be lost if it were not
            // unboxed into el. A class instance is edited in place.
            if (changes && typeof(T).IsValueType) el = (T)row;
            isUsed |= changes || inspected == index;
        }
        else if (el is IDUVO_ListCopy copied)
        {
            InspectCopiedRow(copied, ref el, ref inspected, index);
            isUsed |= changes || inspected == index;
        }
        else
        {
            isUsed |= InspectNamed(ref el, index, ref inspected, listMeta);
        }

        RestoreBGColor();
        RememberRow(el, index, isUsed, listMeta);
        return changes;
    }

    public static ChangesToken InspectValueInList<T>(this T? el, List<T> list, int index, ref int inspected,
        CollectionInspectorMeta? listMeta = null)
    {
        var edited = el;
        var token = InspectValueInCollection(ref edited, index, ref inspected, listMeta);
        // If the list is shorter by now, the write is skipped, where the indexer would throw.
        if (token && IsReplaced(el, edited) && index < list.Count) list[index] = edited!;
        return token;
    }

    public static ChangesToken InspectValueInArray<T>(ref T[] array, int index, ref int inspected, CollectionInspectorMeta? listMeta = null)
    {
        var edited = array[index];
        var token = InspectValueInCollection(ref edited, index, ref inspected, listMeta);
        // A class instance that was edited in place is already in its slot, so only another
        // instance or a struct is written.
        if (token && IsReplaced(array[index], edited)) array[index] = edited!;
        return token;
    }

    /// <summary>A value that the user changes is replaced, so that it may come to another place of the set.</summary>
    public static ChangesToken InspectValueInHashSet<T>(this T? el, HashSet<T> list, int index, ref int inspected,
        CollectionInspectorMeta? listMeta = null)
    {
        var edited = el;
        var token = InspectValueInCollection(ref edited, index, ref inspected, listMeta);
        // Equals decides here instead of IsReplaced, so that a struct of the same value is not
        // taken out and added again.
        if (token && !Equals(el, edited)) list.Replace(el!, edited!);
        return token;
    }

    /// <summary>The row of an object outside of any collection, or its page while it is entered.</summary>
    /// <param name="inspected">The number of the entered object, or -1.</param>
    public static ChangesToken InspectInList_Nested<T>(this T obj, ref int inspected, int current) where T : IDUVO_ListInspect
    {
        if (!EnterInternal.OptionsDrawn(ref inspected, current)) return ChangesToken.False;

        var changes = ChangeTrackStart();
        if (inspected != current)
        {
            World.Local<DrawnPages>().Classes?.Add(obj.GetType());
            obj.InspectInList(ref inspected, current);
        }
        else if ((Icon.Back.ClickUnFocus() | obj.GetNameForInspector().DuvoLabel().ClickLabel()).Nl())
        {
            // The single | draws the name even when the icon was clicked, and either click leads
            // back. The page is left out in this pass.
            inspected = -1;
        }
        else
        {
            obj.Try_Nested_Inspect();
        }

        if (changes) obj.SetToDirty_Obj();
        return changes;
    }

    /// <summary>Only the row: the object cannot be entered.</summary>
    public static ChangesToken InspectInList_Nested<T>(this T obj) where T : IDUVO_ListInspect
    {
        // Starts different from the 0 below, so that the row is drawn and not the page. A number
        // that the row sets is dropped with this variable.
        var inspected = -1;
        return obj.InspectInList_Nested(ref inspected, 0);
    }

    public static ChangesToken Inspect_AsInList_Value<T>(ref T obj) where T : struct, IDUVO_ListInspect
    {
        // The interface call edits this box and not obj, so the box is copied back once a change
        // is reported.
        IDUVO_ListInspect boxed = obj;
        var token = boxed.InspectInList_Nested().Nl();
        if (token) obj = (T)boxed;
        UnIndent();
        return token;
    }

    /// <summary>The row of an object that may have one.</summary>
    public static ChangesToken Try_Inspect_AsInList(this object? obj)
    {
        var inspected = -1;
        return obj.Try_Inspect_AsInList(ref inspected, 0);
    }

    /// <summary>
    /// Null and objects without a row of their own just end the line and report no change.
    /// </summary>
    public static ChangesToken Try_Inspect_AsInList(this object? obj, ref int entered, int current) =>
        (obj is IDUVO_ListInspect row ? row.InspectInList_Nested(ref entered, current) : ChangesToken.False).Nl();

    /// <summary>
    /// ReferenceEquals boxes both structs and gives false even for equal ones, so a struct counts
    /// as replaced. Callers therefore check first that something changed.
    /// </summary>
    private static bool IsReplaced<T>(T? before, T? after) => typeof(T).IsValueType || !ReferenceEquals(before, after);

    /// <summary>
    /// An exception from the element's own code is written out here, so that the rows after it can
    /// still be drawn. Those that leave the GUI pass go on to the caller.
    /// </summary>
    private static void InspectOwnRow(IDUVO_ListInspect row, ref int inspected, int index)
    {
        try
        {
            World.Local<DrawnPages>().Classes?.Add(row.GetType());
            row.InspectInList(ref inspected, index);
        }
        catch (Exception exception) when (!IsExitGUIException(exception))
        {
            exception.Write();
        }
    }

    /// <summary>
    /// The element returns an edited copy instead of changing itself. A copy equal to el is
    /// ignored; another one replaces el, and the change is signalled by hand. If the call or the
    /// cast throws, el stays as it was.
    /// </summary>
    private static void InspectCopiedRow<T>(IDUVO_ListCopy row, ref T? el, ref int inspected, int index)
    {
        try
        {
            World.Local<DrawnPages>().Classes?.Add(row.GetType());
            var edited = (T)row.InspectCopyInList(ref inspected, index);
            if (Equals(edited, el)) return;

            el = edited;
            SetChangedTrue_Internal();
        }
        catch (Exception exception) when (!IsExitGUIException(exception))
        {
            exception.Write();
        }
    }

    /// <summary>
    /// An engine type gets a field to pick an object while editing. Otherwise the row is plain
    /// text, starting "3: NULL" for index 3, and does not count as used.
    /// </summary>
    private static bool InspectMissing<T>(ref T? el, int index)
    {
        if (typeof(T).IsPlexoObject() && DuvoEditorOnly.IsEditing) return EditReference(ref el);

        $"{index}: NULL {typeof(T).ToDuvoStringType()}".DuvoLabel(150).Write();
        return false;
    }

    private static bool InspectNamed<T>(ref T? el, int index, ref int inspected, CollectionInspectorMeta? listMeta)
    {
        var warning = TintForAttention(el);
        var isUsed = false;
        var isNamedByField = el is IDestroyable && DuvoEditorOnly.IsEditing;
        // The user may pick null or an object without IGotName, so el is tested afresh below.
        if (isNamedByField) EditReference(ref el);

        if (el is IGotName named)
        {
            var name = named.NameForInspector;
            if (EditDelayed(ref name))
            {
                named.NameForInspector = name;
                if (typeof(T).IsValueType) el = (T)named;
                isUsed = true;
            }

            var number = el is IGotIndex indexed ? $"{indexed.IndexForInspector}: " : "";
            // Index 5 and count 3 together give "5: [x3] ". A part that the element does not offer
            // stays empty.
            var count = el is IGotCount counted ? $"[x{counted.GetCount()}] " : "";
            $"{number}{count}".DuvoLabel(70).Write();
        }
        else if (!isNamedByField)
        {
            var hint = el is IDUVO || listMeta is not null ? "Inspect" : Msg.InspectElement.GetText();
            using (StartColumn()) isUsed = ClickName(el.GetNameForInspector(), hint);
            if (isUsed) inspected = index;
        }

        // The right side of |= runs even if the row is already used, so the enter icon is drawn
        // regardless. A click on it skips ClickHighlight in this pass.
        isUsed |= ClickEnter(warning, index, ref inspected) || ClickHighlight(el);
        if (listMeta?[CollectionInspectParams.showCopyPasteOptions] == true) CopyPaste.InspectOptionsFor(ref el);
        return isUsed;
    }

    // Beside a key there is little room, so that a name does not repeat it.
    private static bool ClickName(string name, string hint)
    {
        // DictionaryRows sets ShownKey when it draws a key's text field and clears it after the
        // value's row.
        if (collectionInspector.ShownKey is not { } key)
            return name.ToElipsisString(LongestName).DuvoLabel(hint, style: Styles.RowName).ClickLabel();
        // The field already shows this text. The element can still be entered by its icon.
        if (name == key) return false;

        // With key "oak", the name "oak: Tall tree" loses five characters and "Tall tree" remains.
        // Array.Find returns null if neither start fits.
        var repeated = Array.Find([$"Id: {key} ", $"{key}: "], start => name.StartsWith(start, StringComparison.Ordinal));
        if (repeated is not null) name = name[repeated.Length..];
        var style = name.Length > ShortName ? Styles.ListLabel : Styles.RowName;
        return name.ToElipsisString(LongestNameBesideKey).DuvoLabel(hint, style: style).ClickLabel();
    }

    /// <summary>
    /// Edit works on a plain object, so its result is tested before the cast: null or a T is taken,
    /// anything else is dropped and el stays unchanged.
    /// </summary>
    private static ChangesToken EditReference<T>(ref T? el)
    {
        object? picked = el;
        if (!Edit(ref picked, typeof(T), ObjectFieldWidth) || picked is not (null or T)) return ChangesToken.False;

        el = (T?)picked;
        return ChangesToken.True;
    }

    /// <summary>
    /// The colour has to be set before the row's controls are drawn; InspectValueInCollection
    /// restores it after them.
    /// </summary>
    private static string? TintForAttention(object? el)
    {
        if (NeedsAttention(el, out var warning)) SetBgColor(AttentionColor);
        return warning;
    }

    /// <summary>
    /// Null selects the usual icon, so even an empty warning text gives the warning icon.
    /// </summary>
    private static bool ClickEnter(string? warning, int index, ref int inspected)
    {
        if (!(warning is null ? Icon.Enter.ClickUnFocus(Msg.InspectElement) : Icon.Warning.ClickUnFocus(warning))) return false;

        inspected = index;
        return true;
    }

    /// <summary>
    /// An entered element outranks the row just drawn: with Entered at 4, drawing row 2 stores 4.
    /// Otherwise a used row stores its own index, or the element itself if there is no listMeta to
    /// hold one.
    /// </summary>
    private static void RememberRow(object? el, int index, bool isUsed, CollectionInspectorMeta? listMeta)
    {
        if (listMeta is { Entered: not -1 }) listMeta.PreviouslyInspected = listMeta.Entered;
        else if (isUsed && listMeta is not null) listMeta.PreviouslyInspected = index;
        else if (isUsed) collectionInspector.PreviouslyEntered = el;
    }

    /// <summary>
    /// A set has no slot to assign to. If after equals another element, Add changes nothing and the
    /// set ends up one shorter.
    /// </summary>
    private static void Replace<T>(this HashSet<T> set, T before, T after)
    {
        set.Remove(before);
        set.Add(after);
    }
}

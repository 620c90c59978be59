/*
 * Draws sections that show only a header while closed and the whole collection while open. A
 * drawing method first takes its step in Context, and its header then reads and sets
 * Context.IsEnteredCurrent for that step, so the header helpers have to run inside the using
 * scope. Once the section is open, the matching Edit method draws the content. Most headers also
 * offer DirectEntry, which opens the section on one element at once.
 */
using System.Collections;

namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>A section with a list. While it is closed, its header tells the number of elements.</summary>
    public static ChangesToken Enter_List<T>(this CollectionInspectorMeta meta, List<T>? list)
    {
        // The step is taken even if the section then draws nothing, because canSkip comes from it.
        using var section = Context.IncrementDisposible(out var canSkip);
        // A closed section returns False, so what is returned here covers only the list's own
        // editor.
        return !canSkip && IsListEntered(meta, list) ? meta.Edit_List(list).Nl() : ChangesToken.False;
    }

    /// <inheritdoc cref="Enter_List{T}(CollectionInspectorMeta, List{T})"/>
    public static ChangesToken Enter_List<T>(this TextLabel label, List<T>? list)
    {
        var inspected = -1;
        return label.Enter_List(list, ref inspected);
    }

    /// <inheritdoc cref="Enter_List{T}(CollectionInspectorMeta, List{T})"/>
    public static ChangesToken Enter_List<T>(this TextLabel label, List<T>? list, ref int inspected) =>
        label.Enter_List(list, ref inspected, out _);

    /// <inheritdoc cref="Enter_List{T}(CollectionInspectorMeta, List{T})"/>
    public static ChangesToken Enter_List<T>(this TextLabel label, List<T>? list, ref int inspectedElement, out T? added)
    {
        // Set first, because the ways out for a skipped, null or closed list leave it as it is.
        added = default;
        using var section = Context.IncrementDisposible(out var canSkip);
        if (canSkip) return ChangesToken.False;

        var changes = ChangeTrackStart();
        // A null list gets a message in place of its header. The section is closed too, as there
        // would be no header to close it with.
        if (IsNullWritten(list)) LeaveSection();
        else if (IsHeaderEntered(label.AddCount(list, Context.IsEnteredCurrent), list, ref inspectedElement, NameOf))
            label.Edit_List(list, ref inspectedElement, out added);
        return changes;
    }

    /// <summary>A section with a list of engine objects.</summary>
    public static ChangesToken Enter_List_UObj<T>(this TextLabel label, List<T?>? list) where T : class, IDestroyable
    {
        using var section = Context.IncrementDisposible(out var canSkip);
        if (canSkip) return ChangesToken.False;

        if (IsNullWritten(list))
        {
            LeaveSection();
            return ChangesToken.False;
        }

        // The header changes this copy by reference, so the return below already sees a click made
        // in this pass. The section keeps no entered index and offers no direct entry.
        var isEntered = Context.IsEnteredCurrent.IsEntered;
        var caption = label.AddCount(list, isEntered);
        Context.IsEnteredCurrent = EnterInternal.IsEntered(Icon.List, caption, ref isEntered, showLabelIfTrue: false);
        return isEntered ? label.Edit_List_UObj(list).Nl() : ChangesToken.False;
    }

    /// <summary>A section with an array.</summary>
    public static ChangesToken Enter_Array<T>(this CollectionInspectorMeta meta, ref T[]? array)
    {
        using var section = Context.IncrementDisposible(out var canSkip);
        // The array goes by reference through to the editor, because adding an element replaces
        // it.
        return !canSkip && IsListEntered(meta, array) ? meta.Edit_Array(ref array).Nl() : ChangesToken.False;
    }

    /// <summary>A section with a dictionary. It always opens on the rows.</summary>
    public static ChangesToken Enter_Dictionary<K, V>(this CollectionInspectorMeta meta, Dictionary<K, V>? list) where K : notnull
    {
        using var section = Context.IncrementDisposible(out var canSkip);
        return !canSkip && IsDictionaryEntered(meta, list) ? meta.Edit_Dictionary(list).Nl() : ChangesToken.False;
    }

    /// <inheritdoc cref="Enter_Dictionary{K, V}(CollectionInspectorMeta, Dictionary{K, V})"/>
    public static ChangesToken Enter_Dictionary<K, V>(this TextLabel label, Dictionary<K, V>? list, bool showKey = true) where K : notnull
    {
        var inspected = -1;
        return label.Enter_Dictionary(list, ref inspected, showKey);
    }

    /// <inheritdoc cref="Enter_Dictionary{K, V}(CollectionInspectorMeta, Dictionary{K, V})"/>
    public static ChangesToken Enter_Dictionary<K, V>(this TextLabel label, Dictionary<K, V>? list, ref int inspectedElement,
        bool showKey = true) where K : notnull
    {
        using var section = Context.IncrementDisposible(out var canSkip);
        if (canSkip) return ChangesToken.False;

        var changes = ChangeTrackStart();
        // The elements of a dictionary are pairs, so the direct entry is named after the value
        // alone.
        if (IsNullWritten(list)) LeaveSection();
        else if (IsHeaderEntered(label.AddCount(list, Context.IsEnteredCurrent), list, ref inspectedElement, NameOfValue))
            label.Edit_Dictionary(list, ref inspectedElement, showKey);
        return changes;
    }

    // Leaving the section also leaves the element, but a remembered one may be open when the section is entered.
    private static bool IsListEntered<T>(CollectionInspectorMeta meta, IReadOnlyList<T>? list)
    {
        // Kept from before the header is drawn, since comparing it with the state afterwards is
        // the only sign that the section was left in this pass.
        var wasEntered = Context.IsEnteredCurrent;
        Context.Internal_isEntered(meta.Label.AddCount(list, wasEntered).DuvoLabel(), showLabelIfTrue: false);
        if (wasEntered && !Context.IsEnteredCurrent) meta.InspectedElement = -1;
        // DirectEntry can open the section, so the state is read once more for the return and the
        // content appears in the same pass.
        if (!Context.IsEnteredCurrent) DirectEntry(list, ref meta.Entered, NameOf);
        return Context.IsEnteredCurrent;
    }

    private static bool IsDictionaryEntered<K, V>(CollectionInspectorMeta meta, Dictionary<K, V>? dic) where K : notnull
    {
        var wasEntered = Context.IsEnteredCurrent;
        var style = dic is { Count: 0 } ? Styles.ClippingText : null;
        meta.Label.DuvoLabel().AddCount(dic, wasEntered).IsEntered(showLabelIfTrue: false, style);
        // The index is reset on opening by the header, not on leaving as for a list. While the
        // section is closed the last index thus remains, and DirectEntry can offer it. DirectEntry
        // has to come after the reset, or the element it chooses would be lost.
        if (!wasEntered && Context.IsEnteredCurrent) meta.InspectedElement = -1;
        if (!Context.IsEnteredCurrent) DirectEntry(dic, ref meta.Entered, NameOfValue);
        return Context.IsEnteredCurrent;
    }

    private static bool IsHeaderEntered<T>(TextLabel caption, IReadOnlyCollection<T> collection, ref int inspected, Func<T, string> getName)
    {
        var wasEntered = Context.IsEnteredCurrent;
        Context.Internal_isEntered(caption, showLabelIfTrue: false);
        // As for a dictionary with a meta, a click on the header opens the rows, while the index
        // of a closed section is kept for DirectEntry.
        if (!wasEntered && Context.IsEnteredCurrent) inspected = -1;
        if (!Context.IsEnteredCurrent) DirectEntry(collection, ref inspected, getName);
        return Context.IsEnteredCurrent;
    }

    // Leaves only this collection's section, because another one may be open.
    private static void LeaveSection()
    {
        if (Context.IsEnteredCurrent) Context.IsEnteredCurrent = StateToken.False;
    }

    /// <summary>A button in a closed section that opens it on its only element, or on the one that was entered before.</summary>
    private static void DirectEntry<T>(IReadOnlyCollection<T>? collection, ref int inspected, Func<T, string> getName)
    {
        // With index -1, a collection of three gets no button and a collection of one gets a
        // button for element 0.
        if (collection.IsNullOrEmpty() || (inspected < 0 && collection.Count > 1)) return;

        // In a collection of three, index 2 leads to element 2, while an outdated index 5 leads to
        // element 0.
        var target = inspected >= 0 && inspected < collection.Count ? inspected : 0;
        // A dictionary is no IList, so the collection itself is asked, and it can warn only if its
        // type implements INeedAttention.
        var warning = collection is IList list ? NeedsAttention(list) : (collection as INeedAttention)?.NeedAttention();
        var hint = (warning ?? "->") + getName(collection.GetElementAt(target));
        if (!(warning is null ? Icon.Next : Icon.Warning).Click(hint).IgnoreChanges(LatestInteractionEvent.Enter)) return;

        inspected = target;
        Context.IsEnteredCurrent = StateToken.True;
    }

    private static string NameOf<T>(T element) => element.GetNameForInspector();

    private static string NameOfValue<K, V>(KeyValuePair<K, V> pair) => pair.Value.GetNameForInspector();
}

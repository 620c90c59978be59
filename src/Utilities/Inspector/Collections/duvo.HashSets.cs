namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>A set, whose elements can be entered and edited, but not added or removed.</summary>
    /// <param name="added">Always the default.</param>
    public static ChangesToken Edit_HashSet<T>(HashSet<T>? list, ref int inspected, out T? added, CollectionInspectorMeta? listMeta = null)
    {
        added = default;
        var changes = ChangeTrackStart();
        if (IsNullWritten(list)) return changes;

        changes.Feed(CorrectEntered(ref inspected, list.Count));
        if (inspected == -1) DrawSetRows(list, ref inspected, listMeta);
        else ExitOrDrawSetElement(list, ref inspected);
        Nl();
        return changes;
    }

    private static void DrawSetRows<T>(HashSet<T> set, ref int inspected, CollectionInspectorMeta? listMeta)
    {
        var section = new CollectionSection<T>(set, listMeta);
        foreach (var element in section.Rows())
        {
            if (element.IsNullOrDestroyed_Obj()) WriteMissing<T>("need to create edit_HashSetFor_UObj");
            else element.InspectValueInHashSet(set, section.Index, ref inspected, listMeta);
            Nl();
        }

        CopyPaste.InspectOptions<T>(listMeta);
    }

    private static void ExitOrDrawSetElement<T>(HashSet<T> set, ref int inspected)
    {
        if (IsLeft(WayBackHint(set.Count, collectionInspector.LabelFor<T>()), ref inspected)) return;

        var element = set.GetElementAt(inspected);
        if (!IsReplacedByPage(element, out var edited) || Equals(element, edited)) return;

        // The set may store the edited value at another position, or may have contained it already.
        set.Replace(element, edited);
        inspected = set.ToList().IndexOf(edited);
    }
}

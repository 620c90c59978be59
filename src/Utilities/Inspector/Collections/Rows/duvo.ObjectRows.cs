/*
 * Draws one row for a list of engine objects: a missing element, an element that draws its own
 * row, or a name or reference field with a button to enter it. A changed reference is put back
 * into the list, because the row works on a copy. Signs of use gather in isUsed, which RememberRow
 * gets at the end.
 */
namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>The row of an engine object, whose name can be changed at once.</summary>
    private static void InspectClassInList<T>(T? el, List<T?> list, int index, ref int inspected, CollectionInspectorMeta? listMeta)
        where T : class, IDestroyable
    {
        var changes = ChangeTrackStart();
        // Without a meta the object itself is compared, and null is excluded so that empty rows
        // are not tinted.
        var isUsed = listMeta is null
            ? el is not null && el == collectionInspector.PreviouslyEntered
            : index == listMeta.PreviouslyInspected;
        if (isUsed) SetBgColor(PreviousInspectedColor);

        if (el.IsNullOrDestroyed_Obj())
        {
            if (InspectMissing(ref el, index)) list[index] = el;
        }
        else if (el is IDUVO_ListInspect row)
        {
            row.InspectInList(ref inspected, index);
            if (changes) el.SetToDirty_Obj();
            isUsed |= changes || inspected == index;
        }
        else
        {
            var warning = TintForAttention(el);
            if (el is IGotIndex indexed) $"{indexed.IndexForInspector}".DuvoLabel(20).Write();
            if (el is IGotName named)
            {
                isUsed |= EditName(named);
            }
            else
            {
                if (Edit(ref el)) list[index] = el;
                isUsed |= el.Try_NameInspect();
            }

            isUsed |= ClickEnter(warning, index, ref inspected) || ClickHighlight(el);
        }

        RestoreBGColor();
        RememberRow(el, index, isUsed, listMeta);
    }

    private static bool EditName(IGotName named)
    {
        var name = named.NameForInspector;
        // A name equal to the present one counts as no edit, so the setter is not called.
        if (!Edit(ref name) || name == named.NameForInspector) return false;

        named.NameForInspector = name;
        return true;
    }
}

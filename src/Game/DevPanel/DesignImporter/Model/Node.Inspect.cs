/*
 * Draws a node and its fills for browsing the document tree: a row in its parent's list, and a
 * page with its children, its component and its paints.
 */
using static Tarnwick.Inspect.duvo;

namespace DesignImporter.Editor;

public sealed partial class Node : IDUVO, IDUVO_ListInspect
{
    /// <summary>
    /// Made when the node is first drawn, then kept, as IsAnyEntered is asked of it.
    /// </summary>
    private CollectionInspectorMeta ChildrenMeta => field ??= new CollectionInspectorMeta("Choldren");

    void IDUVO.Inspect()
    {
        ChildrenMeta.Edit_List(Children).Nl();
        // An entered child has the page to itself.
        if (ChildrenMeta.IsAnyEntered) return;

        if (Component is { } component)
        {
            "Component".DuvoLabel(Styles.ListLabel).Nl();
            component.Nested_Inspect();
        }

        InspectFills("Backgrounds", Background);
        InspectFills("fills", Fills);
        InspectFills("strokes", Strokes);
    }

    void IDUVO_ListInspect.InspectInList(ref int edited, int index)
    {
        if (BranchNeedsToBeSkipped) PageIcon.Empty.Draw("Skip Branch", defaultButtonSize);
        GetReadOnlyName().DuvoLabel().Write();
        if (Component is { } component)
        {
            // A skipped node shows no such mark, even if its component is known.
            if (!BranchNeedsToBeSkipped) PageIcon.Done.Draw(defaultButtonSize);
            component.SpriteName.DuvoLabel().Write();
        }

        if (PageIcon.Enter.Click()) edited = index;
    }

    private static void InspectFills(string label, List<Fill>? fills)
    {
        if (!fills.IsNullOrEmpty()) label.DuvoLabel().Edit_List(fills).Nl();
    }
}

public sealed partial class Fill : IDUVO_ListInspect
{
    /// <summary>
    /// An image is told apart by its reference; other paints show their type.
    /// </summary>
    void IDUVO_ListInspect.InspectInList(ref int edited, int index) => (ImageRef.IsNullOrEmpty() ? Type : ImageRef).DuvoLabel().Write();
}

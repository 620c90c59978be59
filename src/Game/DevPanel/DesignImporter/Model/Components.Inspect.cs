/*
 * Draws components and their sets as list rows and as pages; a component's page nests that of the
 * set which GetSet finds in the reply drawn last.
 */
using static Tarnwick.Inspect.duvo;

namespace DesignImporter.Editor;

public sealed partial class Components : IDUVO, IDUVO_ListInspect
{
    void IDUVO.Inspect()
    {
        $"Key: {Key}".DuvoLabel().Nl();
        $"name: {Name}".DuvoLabel().Nl();
        $"description: {Description}".DuvoLabel().Nl();
        if (GetSet() is not { } set) return;

        "Set".DuvoLabel(Styles.ListLabel).Nl();
        set.Nested_Inspect();
    }

    void IDUVO_ListInspect.InspectInList(ref int edited, int index)
    {
        // Without a set, GetFullPath below has no folder part: "name=Star" shows as "Star", and in
        // a set named "Icons" as "Icons/Star".
        if (GetSet() is null) PageIcon.InActive.Draw($"No Set with {ComponentSetId}", defaultButtonSize);
        GetFullPath().DuvoLabel().Write();
        if (PageIcon.Enter.Click()) edited = index;
    }
}

public sealed partial class ComponentSets : IDUVO, IDUVO_ListInspect
{
    void IDUVO.Inspect()
    {
        "Key: ".DuvoLabel().Write_ForCopy(Key).Nl();
        "name: ".DuvoLabel().Write_ForCopy(Name).Nl();
        "description: ".DuvoLabel().Write_ForCopy(Description).Nl();
    }

    void IDUVO_ListInspect.InspectInList(ref int edited, int index) => Name.DuvoLabel().Write();
}

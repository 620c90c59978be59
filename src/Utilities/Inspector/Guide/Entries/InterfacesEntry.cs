/*
 * Names the interfaces that a class can implement for the inspector and explains the first two.
 * GetFunctions keeps its empty default, so no function list follows the text.
 */
namespace Tarnwick.Inspect.Guide;

internal sealed class InterfacesEntry : DocEntry
{
    public override string GetReadOnlyName() => "Interfaces";

    protected override void Inspect_About()
    {
        // With nameof, renaming an interface also updates the guide, or stops the build if a name
        // is missed.
        Write(nameof(IDUVO));
        ("Interface that asks you to implement Inspect(). Interface is used by DUVO_Inspector_Override to override default "
            + "inspector.").DuvoLabel().WriteBig();
        Write(nameof(IDUVO_ListInspect));
        ("A short, preferably one-line version of the inspector for the class. Automatically used by Edit_List function, but can also be "
            + "called manuall.").DuvoLabel().WriteBig();
        Write(nameof(IGotReadOnlyName));
        Write(nameof(IGotName));
        Write(nameof(IGotIndex));
        Write(nameof(IGotCount));
        Write(nameof(IDUVO_Handles));
    }

    private static void Write(string name) => name.DuvoLabel().Write_ForCopy().Nl();
}

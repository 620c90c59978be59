/*
 * Draws debugging buttons that load any of the three seasonal decorations whatever the date,
 * through the same Load that the calendar check uses.
 */
namespace Game.Screens.Main.Scenery;

public sealed partial class SpecialEventsView : IDUVO
{
    void IDUVO.Inspect()
    {
        InspectDecoration(nameof(Christmass), Christmass);
        InspectDecoration(nameof(Valentine), Valentine);
        InspectDecoration(nameof(Helloween), Helloween);
        // Offered only while a decoration is loaded, because Release has nothing to destroy
        // otherwise.
        if (_decoration is not null && "Release".DuvoLabel().Click().Nl()) Release();
    }

    private void InspectDecoration(string name, string decoration)
    {
        if (PageIcon.Play.Click($"Show {name}")) Load(decoration);
        name.DuvoLabel().Nl();
    }
}

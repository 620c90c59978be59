/*
 * Draws the marker's debug page and returns a warning text, or null when there is nothing to
 * report.
 */
namespace Game.Ui.Widgets;

public sealed partial class TutorialTarget : IDUVO, INeedAttention
{
    string? INeedAttention.NeedAttention() =>
        ViewContent.IsDestroyed ? "No View Content"
        : ViewContent != GameObject && ViewContent.IsWithin(GameObject) ? "From different transform"
        : null;

    void IDUVO.Inspect()
    {
        // A property cannot be passed by reference, so a copy is edited and written back.
        var id = TutorialId;
        if ("Tutorial Id".DuvoLabel(90).Edit(ref id).Nl()) TutorialId = id;
        $"Ciew Content: {ViewContent.Name}".DuvoLabel().Nl();
    }
}

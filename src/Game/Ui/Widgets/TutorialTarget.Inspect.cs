namespace Game.Ui.Widgets;

public sealed partial class TutorialTarget : IDUVO, INeedAttention
{
    string? INeedAttention.NeedAttention()
    {
        if (ViewContent.IsDestroyed) return "No View Content";
        return ViewContent != GameObject && GameObject.GetAllInChildren<Component>(includeInactive: true).Exists(part => part.GameObject == ViewContent)
            ? "From different transform"
            : null;
    }

    void IDUVO.Inspect()
    {
        var id = TutorialId;
        if ("Tutorial Id".DuvoLabel(90).Edit(ref id).Nl()) TutorialId = id;
        $"Ciew Content: {ViewContent.Name}".DuvoLabel().Nl();
    }
}

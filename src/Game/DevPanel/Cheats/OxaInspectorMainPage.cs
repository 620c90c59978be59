namespace Game.DevPanel.Cheats;

/// <summary>A page with nothing but the cheats, for a panel of one's own.</summary>
public sealed class OxaInspectorMainPage(DiContainer container) : IDUVO
{
    private readonly OxaCheatsPage _cheatsPage = new(container);
    private int _inspectedSection = -1;

    void IDUVO.Inspect()
    {
        duvo.Nl();
        "Cheats".DuvoLabel().Enter_Inspect(_cheatsPage, ref _inspectedSection, 0).Nl();
    }
}

namespace Game.Ui.Layers;

/// <summary>The layer above the windows in which the tutorial shows its views.</summary>
public sealed class TutorialCanvas : Singleton.BehaniourBase
{
    public GameObject Content => GameObject;
}

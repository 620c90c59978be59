namespace Game.Ui.Loading;

/// <summary>The layer above the windows in which the tutorial shows its views.</summary>
public sealed class TutorialCanvas : Singleton.BehaniourBase
{
    public GameObject Content => GameObject;
}

namespace Game.Screens.Main.TopBars;

/// <summary>A short top bar: coins and crystals, and perhaps the settings. Its "+" keeps the window open below the shop.</summary>
public sealed class TopLevelView : TopBarView
{
    public bool HasSettings { get; init; }

    protected override GameObject Layout()
    {
        Animated(OxaStatType.Money, Coins);
        Animated(OxaStatType.Cryptals, Crystals);
        var bar = new GameObject("TopBar") { Children = [Crystals, Coins] };
        if (HasSettings) bar.AddChild(Nested(new SettingsButton()));
        return bar;
    }

    protected override void OnAddCrystals()
    {
        if (!Tutorials.TutorialIsRun) ShowCrystalShop(clearStack: false);
    }
}

using Game.Screens.Features.AdCharges;

namespace Game.Screens.Main.TopBars;

/// <summary>
/// A short top bar with coins and crystals, and optionally videos and settings. Its "+" opens the crystal shop on top of the current
/// window.
/// </summary>
public sealed class TopLevelView : TopBarView
{
    public bool HasAdCharges { get; init; }

    public bool HasSettings { get; init; }

    protected override GameObject Layout()
    {
        Animated(OxaStatType.Money, Coins);
        Animated(OxaStatType.Cryptals, Crystals);
        var bar = new GameObject("TopBar") { Children = [Crystals, Coins] };
        if (HasAdCharges) bar.AddChild(Nested(new AdChargeView { Place = AdChargesPlace }));
        if (HasSettings) bar.AddChild(Nested(new SettingsButton()));
        return bar;
    }

    protected override void OnAddCrystals()
    {
        if (!Tutorials.TutorialIsRun) ShowCrystalShop(clearStack: false);
    }
}

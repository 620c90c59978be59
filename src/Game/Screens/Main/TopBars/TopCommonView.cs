using Game.Screens.Main.TopBars.Counters;

namespace Game.Screens.Main.TopBars;

/// <summary>
/// The full top bar: coins, crystals, the video counter, and a strip with two pages, one for knowledge and respect and one for health
/// and happiness.
/// </summary>
public sealed partial class TopCommonView : TopBarView
{
    private const int ProgressPage = 0;
    private const int StatsPage = 1;

    private readonly List<CurrencyFlyAnimationWithText> _amounts = [];

    /// <summary>The page that the strip shows when the bar is filled.</summary>
    public int DefaultScrollPosition { get; init; }

    /// <summary>Set to false to stop the counters, so that a window in front can animate gains instead.</summary>
    public bool IsCurrentlyVisible { set => _amounts.ForEach(counter => counter.Enabled = value); }

    /// <summary>Whether the strip with knowledge, respect, health and happiness is shown.</summary>
    public bool IsProgressShown { set => _progress.Active = value; }

    [Inject] private ICurrencyAnimationService Flights { get; set; } = null!;

    protected override void FillInternal(ViewContext context)
    {
        base.FillInternal(context);
        _strip.TargetIndex = DefaultScrollPosition;
        Subscribe(Flights.AnimationRequestType, TurnStripTo);
        Subscribe(Money.AddCryptalsEnabled, isEnabled => Crystals.Plus?.Interactable = isEnabled);
    }

    protected override void OnAddCrystals()
    {
        if (Tutorials.TutorialIsRun || ViewService.IsPopupDue || ViewService.AnyHardDelayTokensActive) return;
        ShowCrystalShop(clearStack: true);
    }

    private void TurnStripTo(OxaStatType gain) => _strip.TargetIndex = gain switch
    {
        OxaStatType.Health or OxaStatType.Happiness => StatsPage,
        OxaStatType.Knowledge or OxaStatType.Respect => ProgressPage,
        _ => _strip.TargetIndex,
    };
}

using Game.Screens.Features.BoosterShop;

namespace Game.Screens.Main.Gauges;

/// <summary>
/// A gauge with its multiplier and its change per hour. A tap opens the stat's boosters, or shows which job is required for them.
/// </summary>
public abstract class TappableGauge(CohortType stat, BoosterType boosters) : StatProgressBarBase(stat)
{
    private readonly UIButton _button = new();
    private ToolTipAnimation _lockedHint = null!;

    /// <summary>The text that names the job required for boosters.</summary>
    public static Observable<string> LockedText => LocalizationUtils.Follow(() =>
        Texts.UiBoosterJobRequirement.F($"{Const.RichSprites.CAREER} {Texts.StartupItInterwebcrawlerName}"));

    [Inject] private IAnalyticService Analytics { get; set; } = null!;
    [Inject] private IJobsService Jobs { get; set; } = null!;
    [Inject] private ILocalizationService Localization { get; set; } = null!;

    private bool IsOnLeft => boosters == BoosterType.Health;

    protected override GameObject Layout()
    {
        const float Height = StatGauge.Diameter + 44;
        var gauge = base.Layout().Add(_button);
        _lockedHint = gauge.AddChild(new ToolTipAnimation(new Tooltip(LockedText, "lock", TailSide.Bottom)
        {
            Place = IsOnLeft ? Place.BottomLeft(0, Height) : Place.BottomRight(0, Height),
            TailAt = (IsOnLeft ? 1 : -1) * StatGauge.Diameter / 2,
        }));
        gauge.Name = $"{boosters}Gauge";
        Gauge.Multiplier.Active = true;
        return gauge;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        LateUpdateBind(Boosters.OnBoosterAdded);
        LateUpdateBind(Jobs.CurrentJob);
        LateUpdateBind(Player.SecondJobReached);
        LateUpdateBind(Localization.CurrentLanguage);
        LateUpdateReaction(UpdateTexts);
        BindClick(_button, OnTapped);
    }

    private void UpdateTexts()
    {
        // Before the second job, neither health nor happiness falls.
        Gauge.Rate.Active = Player.SecondJobReached.CurrentValue;
        var rate = Player.GetStatDeclineRateString(Stat.CohortType, withTime: true, withIcon: false).Trim().ToLowerInvariant();
        var trend = rate.StartsWith('0') ? 0 : -Math.Sign(Player.GetDeclineRatePerHour(Stat.CohortType));
        Gauge.Rate.Trend = trend;
        Gauge.Rate.Text = trend switch { > 0 => $"+{rate}", < 0 => $"−{rate}", _ => rate };
        Gauge.Multiplier.ShowEffect(Stat);
    }

    private void OnTapped()
    {
        if (Stat.ViewEnabled.Value)
        {
            ViewService.Show(new BoosterShopWindowView.Data(boosters) { InitiatedByPlayerInput = boosters == BoosterType.Happiness });
            return;
        }

        _lockedHint.Play(canPlayAgain: true);
        Analytics.LogBlockedButtonPressed($"{boosters}");
    }
}

/// <summary>The main screen's gauge of health.</summary>
public sealed class HealthView() : TappableGauge(CohortType.health, BoosterType.Health);

/// <summary>The main screen's gauge of happiness.</summary>
public sealed class HappinessView() : TappableGauge(CohortType.happiness, BoosterType.Happiness);

using Game.Screens.Main.Gauges;

namespace Game.Screens.Main.TopBars.Counters;

/// <summary>Animates the meter of health or happiness in the top bar.</summary>
public sealed class CurrencyFlyAnimationForHealthHappiness(StatMeter meter)
    : CurrencyFlyCounter(StatMoods.CurrencyOf(meter.Stat), meter.Icon)
{
    private readonly Gate.Integer _percent = new();

    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;

    public override bool TryUpdateText(bool playSound)
    {
        var fraction = (float)Player.GetStat(meter.Stat)!.AnimatedFraction.UpdateAndGet();
        var rate = Player.GetStatDeclineRateString(meter.Stat, withTime: true, withIcon: false);
        meter.Show(fraction, rate, isRising: Player.GetDeclineRate(meter.Stat, cycles: 1) <= 0);

        if (!_percent.TryChange((int)MathF.Round(fraction * 100), out var hadValue) || !hadValue) return false;
        if (playSound) Tick();
        return true;
    }

    protected override void FillInternal(ViewContext context)
    {
        base.FillInternal(context);
        // The rate can change without the stat, for example with a booster, and the language in another window.
        LateUpdateBind(LifeCycle.SecondTick);
        LateUpdateBind(ViewService.LatestTopVisibleView);
    }
}

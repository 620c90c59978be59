using Game.Screens.Features.VideoOffers;
using Game.Screens.Main.Gauges;

namespace Game.Screens.Main.WelcomeBack;

/// <summary>The change of health or happiness while the player was away, its current multiplier, and a video that raises it.</summary>
public sealed partial class StatView(StatProgressBarBase bar, OfferViewStatBase offer) : InnerViewGeneric<OfflineIncomeData.Stat>
{
    private OfflineIncomeData.Stat _change;
    private double _shownFraction = double.NaN;

    private PlayerStat Stat => bar.Stat;
    private bool IsHealth => Stat.CohortType == CohortType.health;

    /// <summary>
    /// Shows the stat as it was after <paramref name="passed"/> of the time away, but never below its current value.
    /// </summary>
    public void Replay(TimeSpan passed, bool isOver)
    {
        var share = passed < _change.DeltaDuration ? passed / _change.DeltaDuration : 1;
        var fraction = (_change.Old - share * _change.Delta) / Stat.GetMaxValue();
        if (fraction >= Stat.Fraction) Stat.AnimatedFraction.SetValue(fraction);
        if (isOver) bar.StartPulsationAnimationForPeviousBar();
    }

    protected override void FillInternal(OfflineIncomeData.Stat change, ViewContext context)
    {
        _change = change;
        _shownFraction = double.NaN;
        var amount = Math.Abs(change.Delta);
        var max = Stat.GetMaxValue();
        bar.SetPreviousFraction((float)(change.Old / max));

        var sign = change.Delta < 0 ? "+" : "-";
        var color = change.Delta < 0 ? Const.Color.INCREASE_GREEN : Const.Color.TIME_RED;
        var icon = (IsHealth ? OxaStatType.Health : OxaStatType.Happiness).Tag();
        var changed = $"{sign} {icon} {amount.ToShortOxaString()}".Colored(color);
        var percent = $"{sign} {MathF.Round((float)(amount / max) * 100)}%".Colored(color);
        _statChanged.Text = $"{changed} / {icon} {max.ToShortOxaString()} ({percent})";
    }

    protected override void LateUpdate()
    {
        base.LateUpdate();
        // The height is not reduced when the offer disappears, because the popup would jump.
        if (offer.Active) Place = Place.AtLeast(height: HeightWithOffer);
        var fraction = Stat.AnimatedFraction.UpdateAndGet();
        if (fraction == _shownFraction) return;
        _shownFraction = fraction;
        bar.Gauge.Rate.Text = $"{MathF.Floor((float)fraction * 100)}%";
        SetMultiplier(Stat.GetAnimatedEfficiency());
    }

    // The multiplier of health applies to the loss of happiness, that of happiness to the income.
    private void SetMultiplier(double multiplier)
    {
        var isBad = IsHealth ? Stat.GetEfficiency() > 1 : Stat.GetEfficiency() < 1;
        _multiplierIcon.Key = $"{(IsHealth ? "happiness" : "coin")}_{(isBad ? "down" : "up")}";
        _multiplier.Text = $"x{multiplier.ToShortOxaString()}".Colored(isBad ? Palette.Bad : Palette.Good);
    }
}

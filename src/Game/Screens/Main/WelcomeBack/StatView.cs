using Game.Screens.Features.VideoOffers;

namespace Game.Screens.Main.WelcomeBack;

/// <summary>What the time away did to health or happiness, what the stat now does to the player, and a video that mends it.</summary>
public sealed partial class StatView(StatProgressBarBase bar, OfferViewStatBase offer) : InnerViewGeneric<OfflineIncomeData.Stat>
{
    private OfflineIncomeData.Stat _change;
    private double _shownFraction = double.NaN;

    private PlayerStat Stat => bar.Stat;
    private bool IsHealth => Stat.CohortType == CohortType.health;

    /// <summary>Shows the stat as it stood so long into the time away; it never sinks below where it stands now.</summary>
    public void Replay(TimeSpan passed, bool isOver)
    {
        var share = passed < _change.DeltaDuration ? passed / _change.DeltaDuration : 1;
        var fraction = (_change.Old - share * _change.Delta) / Stat.GetMaxValue();
        if (fraction >= Stat.Fraction) Stat.AnimatedFraction.SetValue(fraction);
        if (isOver) bar.StartPulsationAnimationForPeviousBar();
    }

    protected override void FillInternal(OfflineIncomeData.Stat change, ViewContext context)
    {
        (_change, _shownFraction) = (change, double.NaN);
        var (amount, max) = (Math.Abs(change.Delta), Stat.GetMaxValue());
        bar.SetPreviousFraction((float)(change.Old / max));

        var (sign, color) = change.Delta < 0 ? ("+", Const.Color.INCREASE_GREEN) : ("-", Const.Color.TIME_RED);
        var icon = new SpriteName($"{Stat.CohortType}");
        var changed = color.Wrap($"{sign} {icon} {amount.ToShortOxaString()}");
        var percent = color.Wrap($"{sign} {MathF.Round((float)(amount / max) * 100)}%");
        _statChanged.Text = $"{changed} / {icon} {max.ToShortOxaString()} ({percent})";
    }

    protected override void LateUpdate()
    {
        base.LateUpdate();
        // The room stays when the offer has been taken, or the popup would jump.
        if (offer.Active) Place = Place.AtLeast(height: HeightWithOffer);
        var fraction = Stat.AnimatedFraction.UpdateAndGet();
        if (fraction == _shownFraction) return;
        _shownFraction = fraction;
        bar.Gauge.Rate.Text = $"{MathF.Floor((float)fraction * 100)}%";
        SetMultiplier(Stat.GetAnimatedEfficiency());
    }

    // Health multiplies the loss of happiness, and happiness the income.
    private void SetMultiplier(double multiplier)
    {
        var isBad = IsHealth ? Stat.GetEfficiency() > 1 : Stat.GetEfficiency() < 1;
        _multiplierIcon.Key = $"{(IsHealth ? "happiness" : "coin")}_{(isBad ? "down" : "up")}";
        _multiplier.Text = (isBad ? Const.Color.TIME_RED : Const.Color.INCREASE_GREEN).Wrap($"x{multiplier.ToShortOxaString()}");
    }
}

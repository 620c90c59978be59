using Game.Screens.Main.WelcomeBack;

namespace Game.Tests.Balance;

internal sealed partial class SimulatedPlayer
{
    [Inject] private IAdService Ads { get; set; } = null!;
    [Inject] private IChargeManager Charges { get; set; } = null!;
    [Inject] private IOfferService Offers { get; set; } = null!;
    [Inject] private ITimeSkipService TimeSkips { get; set; } = null!;

    private void DoubleWelcomePay()
    {
        var report = Windows.Popups.OfType<WelcomeBackWindowView.Data>().FirstOrDefault();
        if (report is not null && TryWatch(AdPlacement.DoubleMoneyTimeUponReturn)) Money.Add(report.Income.MoneyEarned);
    }

    /// <summary>Uses all video charges before leaving, the most rewarding videos first.</summary>
    private void WatchVideos()
    {
        TakeOffer(OfferType.moneyMult);
        TakeOffer(OfferType.spread);
        while (TimeSkips.TimeTravelViewEnabled && TimeSkips.CanSkipTime(TimeSkipType.Ad) && TryWatch(AdPlacement.TimeSkip))
            TimeSkips.Skip(TimeSkipType.Ad, Tables.Get(Const.Settings.TimeSkip.VideoSkipTimeSeconds) * TimeSpan.TicksPerSecond);
        while (TakeOffer(OfferType.spread)) { }
    }

    private bool TakeOffer(OfferType type)
    {
        if (!Offers.IsOfferAvailable(type) || !TryWatch($"{type}")) return false;
        Offers.GrantOffer(type);
        return true;
    }

    private bool TryWatch(string placement)
    {
        if (!_habits.WatchesVideos || !Charges.HasCharges(Const.Settings.Ads.Charge)) return false;
        bool? isEarned = null;
        Ads.TryShowAdVideoAndGiveReward(placement, earned => isEarned = earned);
        for (var cycles = 0; isEarned is null && cycles < 10; cycles++)
        {
            if (Ads.GetAdVideoLoadingState() == AdVideoState.Loaded) Ads.PlayIfLoaded();
            Wait(CycleSeconds);
        }
        return isEarned ?? throw new TimeoutException($"The video for {placement} does not end.");
    }
}

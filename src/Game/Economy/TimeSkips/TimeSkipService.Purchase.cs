namespace Game.Economy.TimeSkips;

public sealed partial class TimeSkipService
{
    public int CryptalPrice => resources.Get(Const.Settings.TimeSkip.CryptalTimeSkipPrice);

    public TimeSpan GetSpan(TimeSkipType type) => TimeSpan.FromSeconds(resources.Get(
        type == TimeSkipType.Cryptal ? Const.Settings.TimeSkip.CryptalSkipTimeSeconds : Const.Settings.TimeSkip.VideoSkipTimeSeconds));

    public bool TryBuySkip()
    {
        if (!Money.PremiumMoney.IsEnough(CryptalPrice)) return false;
        Money.PremiumMoney.Spend(CryptalPrice);
        Skip(TimeSkipType.Cryptal, GetSpan(TimeSkipType.Cryptal).Ticks);
        Analytics.LogTimeTravelActivated(TimeSkipType.Cryptal, _cryptalsTimeSkipped);
        return true;
    }

    public void SkipForVideo()
    {
        Analytics.LogTimeTravelActivated(TimeSkipType.Ad, _adTimeSkipped);
        Skip(TimeSkipType.Ad, GetSpan(TimeSkipType.Ad).Ticks);
    }
}

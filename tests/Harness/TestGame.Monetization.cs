namespace Harness;

// The simulated videos and the test store.
public sealed partial class TestGame
{
    public int VideosLeft => Get<IChargeManager>().ChargesLeft(Const.Settings.Ads.Charge);

    public int VideosWatched => Get<IAdService>().AdsWatchedTotal;

    public bool ShowsVideo => Shows("SimulatedVideo");

    public void UseVideosUp(int leaving = 0)
    {
        while (VideosLeft > leaving) Get<IChargeManager>().UseCharge(Const.Settings.Ads.Charge);
    }

    public void LetVideoLoad() => RunUntil(() => Video.IsRewardedAdReady);

    /// <summary>Waits for the requested video, watches it, and waits until the next one has loaded.</summary>
    public TestGame WatchVideo(bool toTheEnd = true)
    {
        RunUntil(() => Video.IsPlaying.CurrentValue);
        if (toTheEnd) RunUntil(() => !Video.IsPlaying.CurrentValue);
        else Video.Close();
        Run(SimulatedVideoPlayer.LoadSeconds);
        return Settle();
    }

    /// <summary>Requests a purchase. The returned list will contain the results that the store reports.</summary>
    public List<PURCHASE_STATUS> AskFor(string id, IAPType type)
    {
        var answers = new List<PURCHASE_STATUS>();
        Products.BuyIAPProduct(Tables.ProductsOf(type).Single(row => row.ID == id), answers.Add, type);
        return answers;
    }

    public void Buy(string id, IAPType type = IAPType.offer)
    {
        var answers = AskFor(id, type);
        Get<TestStore>().Buy();
        RunUntil(() => answers.Count > 0);
    }

    /// <summary>Unlocks "no ads" without a purchase and without the other rewards of that offer.</summary>
    public void UnlockNoAds() => Products.UnlockIAP(Products.NoAdsOfferId);
}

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

    /// <summary>Watches the video that has been asked for, and lets the next one load.</summary>
    public TestGame WatchVideo(bool toTheEnd = true)
    {
        RunUntil(() => Video.IsPlaying.CurrentValue);
        if (toTheEnd) RunUntil(() => !Video.IsPlaying.CurrentValue);
        else Video.Close();
        Run(SimulatedVideoPlayer.LoadSeconds);
        return Settle();
    }

    /// <summary>Asks the store for a product; the list will hold the answers.</summary>
    public List<PURCHASE_STATUS> AskFor(string id, IAPType type)
    {
        var answers = new List<PURCHASE_STATUS>();
        Products.BuyIAPProduct(Tables.ProductsOf(type).Single(row => row.ID == id), answers.Add, type);
        return answers;
    }

    public void Buy(string id, IAPType type = IAPType.offer)
    {
        AskFor(id, type);
        Get<TestStore>().Buy();
    }

    /// <summary>Without the store, and without the rewards that come with the offer.</summary>
    public void UnlockNoAds() => Products.UnlockIAP(Products.NoAdsOfferId);
}

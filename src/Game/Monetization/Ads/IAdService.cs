namespace Game.Monetization.Ads;

/// <summary>The state of the request for a video.</summary>
public enum AdVideoState { WaitingForRequest, Loading, Loaded, Playing }

/// <summary>Rewarded videos, each paid with one ad charge. The caller grants its own reward.</summary>
public interface IAdService : IService
{
    bool NoAdsBought { get; }

    /// <summary>The placement of every request that earned its reward.</summary>
    Observable<string> AdWatched { get; }

    int AdsWatchedTotal { get; }

    /// <summary>Advances the pending request by one step, and returns its state.</summary>
    AdVideoState GetAdVideoLoadingState();

    void PlayIfLoaded();

    /// <summary>Requests a video. <paramref name="onDone"/> is called exactly once, with true if the reward was earned.</summary>
    void TryShowAdVideoAndGiveReward(string? placement, Action<bool>? onDone);

    /// <summary>Drops the pending request; false while its video is playing.</summary>
    bool TryCancelAd();

    void SetupAfterIDFA(Action? onInitialized);
}

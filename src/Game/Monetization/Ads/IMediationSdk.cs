namespace Game.Monetization.Ads;

/// <summary>What can happen to a rewarded video.</summary>
public enum RewardedAdEvent { Loaded, LoadFailed, Displayed, DisplayFailed, Clicked, ReceivedReward, Hidden }

/// <summary>An event of a rewarded video; <paramref name="Error"/> is the reason of a failure.</summary>
public readonly record struct RewardedAdReport(RewardedAdEvent Event, string Network, string Error = "");

/// <summary>A source of rewarded videos.</summary>
public interface IMediationSdk
{
    event Action? Initialized;

    event Action<RewardedAdReport>? Reported;

    bool IsRewardedAdReady { get; }

    void Initialize();

    void LoadRewardedAd();

    void ShowRewardedAd(string? placement);
}

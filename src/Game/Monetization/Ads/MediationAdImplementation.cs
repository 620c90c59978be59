namespace Game.Monetization.Ads;

/// <summary>Wraps the source of videos: loads each video in advance, and reduces its events to success or failure.</summary>
public sealed partial class MediationAdImplementation(IMediationSdk sdk, IAnalyticService analytics)
{
    // For developers only.
    private readonly List<string> _events = [];

    /// <summary>True when the reward was earned; false when a video failed or was closed, which also follows every reward.</summary>
    public event Action<bool>? CompleteCallback;

    /// <summary>A video could not be loaded or shown; raised before <see cref="CompleteCallback"/>.</summary>
    public event Action? Failed;

    public bool IsReady => sdk.IsRewardedAdReady;

    public void Init(Action? onInitialized)
    {
        sdk.Initialized += () =>
        {
            _events.Add("OnSdkInitializedEvent");
            RequestLoad();
            Log.Guard(onInitialized);
        };
        sdk.Initialize();
        _events.Add("Initialize");
        sdk.Reported += OnReported;
        RequestLoad();
    }

    public void ShowRewardedVideo(string? placement)
    {
        _events.Add(nameof(ShowRewardedVideo));
        sdk.ShowRewardedAd(placement);
    }

    private void OnReported(RewardedAdReport report)
    {
        var name = $"OnAd{report.Event}Event";
        var hasFailed = report.Event is RewardedAdEvent.LoadFailed or RewardedAdEvent.DisplayFailed;
        _events.Add(name);
        if (report.Event == RewardedAdEvent.Loaded) _events.Add("OnRewardedAdLoadedEvent");
        else if (hasFailed) Log.Error($"{name} failed: {report.Error}");
        else Log.Info($"{nameof(MediationAdImplementation)}: {name}: {report.Network}");

        if (report.Event is RewardedAdEvent.Loaded or RewardedAdEvent.Displayed or RewardedAdEvent.Clicked) return;
        if (hasFailed) Log.Guard(Failed);
        Log.Guard(() => CompleteCallback?.Invoke(report.Event == RewardedAdEvent.ReceivedReward));
        RequestLoad();
    }

    private void RequestLoad()
    {
        analytics.LogRewardedAdLoading();
        sdk.LoadRewardedAd();
    }
}

namespace Game.Monetization.Ads;

/// <inheritdoc cref="IAdService"/>
public sealed partial class AdService(IMediationSdk sdk) : IAdService, IAutoPersistent
{
    private const string Charge = Const.Settings.Ads.Charge;

    private readonly Subject<string> _adWatched = new();
    private MediationAdImplementation? _adapter;
    private AdVideoState _state;
    private AdRequest? _request;
    private bool _outcomePosted;

    [Persistent] private int _adsWatchedTotal;

    public bool NoAdsBought => Products.IsBought(Products.NoAdsOfferId);
    public Observable<string> AdWatched => _adWatched;
    public int AdsWatchedTotal => _adsWatchedTotal;

    [Inject] private IIAPService Products { get; set; } = null!;
    [Inject] private IChargeManager Charges { get; set; } = null!;
    [Inject] private IViewService Views { get; set; } = null!;
    [Inject] private IGameStateService GameState { get; set; } = null!;
    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;
    [Inject] private IAnalyticService Analytics { get; set; } = null!;

    private bool IsVideoReady => _adapter is { IsReady: true };

    public Task OnSaveLoaded()
    {
        // When the window is restored during a video, the music must stay off until the video ends.
        LifeCycle.FocusGainedTimeLoaded.Where(_ => _state == AdVideoState.Playing)
            .Subscribe(_ => GameState.ChangeState(new RewardedVideoGameState()));
        return Task.CompletedTask;
    }

    public void SetupAfterIDFA(Action? onInitialized)
    {
        _adapter = new MediationAdImplementation(sdk, Analytics);
        _adapter.Init(onInitialized);
        _adapter.CompleteCallback += OnRewardVideoFinish;
        _adapter.Failed += ShowVideoError;
    }

    public void TryShowAdVideoAndGiveReward(string? placement, Action<bool>? onDone)
    {
        var request = new AdRequest(placement ?? "", onDone);
        if (!Charges.HasCharges(Charge))
        {
            Views.Show(Charges.GetPopUpTypeFor(Charge));
            request.Finish(false);
            return;
        }

        var replaced = _request;
        _request = request;
        replaced?.Finish(false);

        // Without the window that would play the video, the new request has to start from the beginning.
        if (_state != AdVideoState.Playing && Views.GetViewState(ViewType.AdLoadingWaitView) == ViewState.Missing)
            _state = AdVideoState.WaitingForRequest;
        GetAdVideoLoadingState();
    }

    public AdVideoState GetAdVideoLoadingState()
    {
        if (NoAdsBought)
        {
            if (_request is null || _outcomePosted) return AdVideoState.WaitingForRequest;
            OnRewardVideoFinish(true);
            Analytics.LogNoAdsBought(_request.ContentType, Charges.ChargesLeft(Charge));
            return AdVideoState.WaitingForRequest;
        }

        if (_state == AdVideoState.Loading && IsVideoReady) _state = AdVideoState.Loaded;
        else if (_state == AdVideoState.WaitingForRequest && _request is not null) Start();
        return _state;
    }

    public void PlayIfLoaded()
    {
        if (_state != AdVideoState.Loaded) return;
        _state = AdVideoState.Playing;
        GameState.ChangeState(new RewardedVideoGameState());
        _adapter!.ShowRewardedVideo(_request!.ContentType);
    }

    public bool TryCancelAd()
    {
        if (_state == AdVideoState.Playing)
        {
            Log.Error($"Can't Cancel Ad in {_state} state");
            return false;
        }

        if (_state != AdVideoState.WaitingForRequest) ClearRequest(false);
        return true;
    }

    private void Start()
    {
        _state = IsVideoReady ? AdVideoState.Loaded : AdVideoState.Loading;
        if (_state == AdVideoState.Loaded) PlayIfLoaded();
        else Views.Show(ViewType.AdLoadingWaitView);
    }

    // Videos also load in the background. Without a request, a failure does not concern the player.
    private void ShowVideoError()
    {
        if (_request is not null && !_outcomePosted) Views.Show(new AlertWindowData(Texts.UiErrorVideo.Text));
    }

    // Only the first report counts: after a reward the adapter also reports the closed video, and that must not end a request which the
    // callback has made meanwhile.
    private void OnRewardVideoFinish(bool success)
    {
        if (_request is null || _outcomePosted) return;
        _outcomePosted = true;
        World.Current.Post(() =>
        {
            if (_outcomePosted) Finish(success);
        });
    }

    private void Finish(bool success)
    {
        if (success) Log.Guard(() => CountView(_request!.ContentType));
        if (_state == AdVideoState.Playing) GameState.ChangeState(new GameplayGameState());
        ClearRequest(success);
    }

    private void CountView(string placement)
    {
        Charges.UseCharge(Charge);
        if (!NoAdsBought) Analytics.LogAdViewed(placement, Charges.ChargesLeft(Charge));
        _adsWatchedTotal++;
        _adWatched.OnNext(placement);
    }

    private void ClearRequest(bool success)
    {
        var request = _request;
        _request = null;
        _outcomePosted = false;
        _state = AdVideoState.WaitingForRequest;
        request?.Finish(success);
    }

    private sealed record AdRequest(string ContentType, Action<bool>? OnDoneAction)
    {
        public void Finish(bool success) => Log.Guard(() => OnDoneAction?.Invoke(success));
    }
}

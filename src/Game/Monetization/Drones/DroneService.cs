namespace Game.Monetization.Drones;

/// <inheritdoc cref="IDroneService"/>
public sealed partial class DroneService(ResourceService resources, DroneLogic logic) : IDroneService
{
    private const double FirstWaitSeconds = 2;

    private readonly Gate.PlexoTimeScaled _stateChangeGate = new();
    private readonly Subject<bool> _redrawOffer = new();
    private readonly Subject<Unit> _rewardCollected = new();
    private bool _hasBeenShown;
    private bool _claimed;
    private int _mainWindowShownTimes;

    public DroneState State { get; private set; } = DroneState.Hidden;
    public DroneInfo FlyingDroneInfo { get; private set; } = new();
    public Observable<bool> RedrawOffer => _redrawOffer;
    public Observable<Unit> DroneRewardCollected => _rewardCollected;

    public bool DroneHandled
    {
        get;
        set
        {
            if (!value) _stateChangeGate.ValueIsDefined = false;
            // The time of the goods starts again, because the player may have been away while the drone was waiting.
            else if (!field) FlyingDroneInfo.ActivateTime = LifeCycle.GameDateTime;
            field = value;
            _redrawOffer.OnNext(value);
        }
    }

    [Inject] private IViewService Views { get; set; } = null!;
    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;
    [Inject] private IAnalyticService Analytics { get; set; } = null!;
    [Inject] private ITimeSkipService TimeSkips { get; set; } = null!;
    [Inject] private ITutorialService Tutorials { get; set; } = null!;
    [Inject] private IAdService Ads { get; set; } = null!;

    public Task OnSaveLoaded()
    {
        Views.LatestTopVisibleView.Where(view => view == ViewType.MainMenuWindowView).Subscribe(_ => _mainWindowShownTimes++);
        TimeSkips.Skipped.Subscribe(AgeActiveDrones);
        LifeCycle.SecondTick.Subscribe(_ => ClearExpiredDrones());
        return Task.CompletedTask;
    }

    public bool ShouldShowDronOffer()
    {
        if (!Tutorials.IsFinished(RowIds.Tutorials.Opening) || Ads.GetAdVideoLoadingState() != AdVideoState.WaitingForRequest) return false;
        if (State == DroneState.Shown) return KeepFlying();

        var wait = _hasBeenShown ? resources.Get(Const.Settings.DroneHideTimeSeconds) : FirstWaitSeconds;
        return _stateChangeGate.TryUpdateIfTimePassed(wait) && TryShowRandom();
    }

    public bool TryForceStartDrone(DroneOfferType type)
    {
        var row = resources.DronePrototype.Data.Values.FirstOrDefault(row => row.Type == type);
        if (row is null || logic.CreateInfoBy(row) is not { } info)
        {
            Log.Error(row is null ? $"No Prototype for {type}" : "Null drone offer was generated, returning false");
            return false;
        }

        logic.IsFirstTimeShowing = false;
        info.ActivateTime = LifeCycle.GameDateTime;
        FlyingDroneInfo = info;
        _hasBeenShown = true;
        State = DroneState.Shown;
        DroneHandled = false;
        Analytics.LogDroneAppeared(type);
        return true;
    }

    public void Claim(DroneInfo? info)
    {
        _rewardCollected.OnNext(Unit.Default);
        if (info is null) return;

        _activeDrones.RemoveAll(active => active.Type == info.Type);
        RemoveFlyingDrone();
        _claimed = true;
    }

    public void ResetInfo()
    {
        if (_claimed)
        {
            _claimed = false;
            return;
        }

        RemoveFlyingDrone();
        _hasBeenShown = false;
        DroneHandled = false;
    }

    public void ResetMainWindowCount() => _mainWindowShownTimes = 0;

    private void RemoveFlyingDrone()
    {
        FlyingDroneInfo = new DroneInfo();
        State = DroneState.Hidden;
    }

    private bool KeepFlying()
    {
        if (DroneHandled || logic.IsOwned(FlyingDroneInfo))
        {
            _stateChangeGate.ValueIsDefined = false;
        }
        else
        {
            if (!_stateChangeGate.TryUpdateIfTimePassed(resources.Get(Const.Settings.DroneShowTimeSeconds))) return true;
            if (!FlyingDroneInfo.IsTapGame()) Analytics.LogDroneDisappeared(FlyingDroneInfo.Type);
        }

        State = DroneState.Hidden;
        return false;
    }

    private bool TryShowRandom() =>
        logic.TryGetRandomDroneToShow(_activeDrones.Select(active => active.Type), _mainWindowShownTimes > 1, out var type)
        && TryForceStartDrone(type);
}

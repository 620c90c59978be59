namespace Game.Screens.Features.PhotoFeed.Banners;

/// <summary>
/// Shows banners for new followers and stories above the windows, one at a time. They wait while the player is busy, for example in
/// a tutorial or a popup.
/// </summary>
public sealed class WoolNotificatioManager : Singleton.BehaniourBase
{
    private const double QuietSeconds = 0.5;

    private static readonly HashSet<ViewType> ViewsToNotOverlay =
    [
        ViewType.None, ViewType.WelcomeBack, ViewType.WoolWindowView, ViewType.WoolbookStoryView, ViewType.ShopWindowView,
        ViewType.PostWindowView, ViewType.BackToTheFuturePopupView, ViewType.RateWindowView,
        ViewType.CrossPromoReceiverView, ViewType.CrossPromoSupplierView,
    ];

    private readonly WoolAchievementNotification _achievementNotification = new();
    private readonly WoolStoryNotification _storyNotification = new();
    private readonly Gate.GateGenericValue<ViewType> _viewGate = new();
    private readonly Gate.PlexoTimeUnScaled _notificationDelay = new();
    private WoolNotificationAbstract? _activeNotification;
    private DelayToken? _currentDelayToken;

    public WoolNotificatioManager() => BootstrapInstaller.InjectBehaviour(this);

    [Inject] private IViewService Views { get; set; } = null!;
    [Inject] private ITutorialService Tutorials { get; set; } = null!;
    [Inject] private IGameStateService GameStates { get; set; } = null!;
    [Inject] private IAchievementsService Achievements { get; set; } = null!;
    [Inject] private IStoriesService Stories { get; set; } = null!;

    private bool IsPlayerBusy =>
        GameStates.CurrentGameState != typeof(GameplayGameState)
        || Views.AnySoftDelayTokensActive || Views.AnyPendingPopups || Tutorials.TutorialIsRun;

    protected override GameObject Layout() => new("Banners") { Children = [_achievementNotification, _storyNotification] };

    protected override void Update()
    {
        if (_activeNotification is { FullyHiddent: true })
        {
            _currentDelayToken?.Dispose();
            _activeNotification = null;
            _currentDelayToken = null;
        }

        if (_activeNotification is not null || IsPlayerBusy) return;

        var top = Views.LatestTopVisibleView.CurrentValue;
        if (_viewGate.TryChange(top)) _notificationDelay.Update();
        if (_notificationDelay.TryUpdateIfTimePassed(QuietSeconds) && !ViewsToNotOverlay.Contains(top) && !IsPopup(top)) AnnounceNext();
    }

    // A banner would cover the host and the title, and wait in front of the answers.
    private bool IsPopup(ViewType top) =>
        Views.TryGetView(top, out var window, out _) && window.GameObject.GetInChildren<PopupFrame>() is not null;

    private void AnnounceNext()
    {
        if (Achievements.TryGetNotificationRequest(out var followers))
        {
            Announce(_achievementNotification, followers.AchivementKeys, followers);
            Log.Guard(followers.OnShow, this);
        }
        else if (Stories.TryGetNotificationRequest(out var story)) Announce(_storyNotification, story.Story, story);
    }

    private void Announce<T>(WoolNotificationBaseGeneric<T> banner, T news, NotificationRequest.Base request)
    {
        _activeNotification = banner;
        _currentDelayToken = Views.AddSoftDelayToken(new DelayToken(request.GetType().Name));
        banner.Fill(news);
    }
}

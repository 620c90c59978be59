namespace Game.Screens.Features.PhotoFeed.Banners;

/// <summary>A banner that slides in at the top of the screen. It leaves after a few seconds, or at once when a popup is due.</summary>
public abstract partial class WoolNotificationAbstract : GameBehaviour
{
    private const float ShowDuration = 5;

    private float _showTimer;

    public bool FullyHiddent => !_slide.Showing && !_slide.Active;

    public void Show()
    {
        KeepClearOfTabs();
        _slide.SetTarget(show: true);
        _showTimer = ShowDuration;
    }

    public void Hide()
    {
        if (_slide.Showing) _slide.SetTarget(show: false);
    }

    public void HideNow()
    {
        _slide.SetVisibleImmediately(show: false);
        _slide.Active = false;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        HideNow();
    }

    protected override void Update()
    {
        if (!_slide.Showing) return;

        _showTimer -= Time.DeltaTime;
        if (_showTimer < 0 || ViewService.AnyHardDelayTokensActive || ViewService.AnyPendingPopups) Hide();
    }

    /// <summary>Moves the banner up in a window that has tabs, so that it covers the title and not the tabs.</summary>
    private void KeepClearOfTabs()
    {
        if (!ViewService.TryGetView(ViewService.LatestTopVisibleView.CurrentValue, out var window, out _)) return;
        var frame = window.GameObject.GetInChildren<WindowFrame>();
        GameObject.Position = new Vector2(0, frame is null ? 0 : frame.TopBar is null ? RiseToTheTop : RiseToTopBar);
        Paper.Place = Paper.Place with { Size = new Vector2(frame?.TopBar is null ? Width : WidthOverCountdown, Height) };
    }
}

/// <summary>A banner about <typeparamref name="T"/>. A tap opens the related window.</summary>
public abstract class WoolNotificationBaseGeneric<T> : WoolNotificationAbstract
{
    [Inject] private ITutorialService Tutorials { get; set; } = null!;
    [Inject] private IAnalyticService Analytics { get; set; } = null!;

    public void Fill(T news)
    {
        ClearCollectors();
        Show();
        BindClick(Paper, () => Open(news));
        Describe(news);
    }

    protected abstract void Describe(T news);

    /// <summary>The request for the related window; null if there is no longer anything to open.</summary>
    protected abstract ViewShowRequest? RequestFor(T news);

    private void Open(T news)
    {
        if (!Tutorials.TutorialIsRun && !ViewService.AnyHardDelayTokensActive && RequestFor(news) is { } request)
        {
            request.InitiatedByPlayerInput = true;
            ViewService.Show(request);
            Analytics.LogWoolbookOpened();
        }

        HideNow();
    }
}

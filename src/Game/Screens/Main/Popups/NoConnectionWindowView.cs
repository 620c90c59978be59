using Game.Data.Server;

namespace Game.Screens.Main.Popups;

/// <summary>Stays up while the internet is away; it looks for it once a second, and leaves by itself.</summary>
public sealed class NoConnectionWindowView : TypedView
{
    private const float CheckInterval = 1;

    private readonly Puppet _host = new("host") { Place = Place.TopCentre(-376, 500, 416).Floating() };
    private PopupFrame _frame = null!;
    private ActionButton _retryButton = null!;
    private float _sinceCheck;

    public override ViewType Type => ViewType.NoConnectionWindowView;

    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;

    public override bool CanCloseView() => LifeCycle.LoadingState == LoadingState.Loaded && InternetReachabilityService.IsReachable;

    protected override GameObject Layout()
    {
        _frame = new PopupFrame(host: PopupHost.Searching with { Picture = null })
        {
            HasClose = false,
            Gap = Space.XL,
            Children =
            [
                new Label(Texts.UiErrorConnection, Style.Message),
                _retryButton = new ActionButton(ButtonType.Action, Texts.UiErrorConnectionRetry, ButtonSize.S) { Name = "Retry", Width = 400 },
            ],
        };
        _host.SetSkin("searching");
        _frame.Panel.AddChild(_host).GameObject.SendToBack();
        return _frame;
    }

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        BindClick(_retryButton, () =>
        {
            TryCloseView();
            LookAround();
        });
        LookAround();
    }

    protected override void Update()
    {
        if ((_sinceCheck += Time.DeltaTime) <= CheckInterval) return;
        _sinceCheck = 0;
        InternetReachabilityService.CheckConnection();
        TryCloseView();
    }

    private void LookAround() => _host.Play("disconnect_start", "disconnect_idle");
}

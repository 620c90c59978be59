namespace Game.Screens.Features.Videos;

/// <summary>The plainest wait for a video: starts it once it has loaded, and closes when the request is over.</summary>
public sealed class AdWindowView : TypedView
{
    private PopupFrame _frame = null!;

    public override ViewType Type => ViewType.AdWindowView;

    [Inject] private IAdService Ads { get; set; } = null!;

    public override bool CanCloseView() => Ads.TryCancelAd();

    protected override GameObject Layout() =>
        _frame = new PopupFrame(Texts.UiAdTitle) { Children = [new Label(Texts.UiAdWait1, Style.Message)] };

    protected override void FillInternal(ViewData data, ViewContext context) => BindClick(_frame.CloseButton, TryCloseView);

    protected override void Update()
    {
        var state = Ads.GetAdVideoLoadingState();
        if (state == AdVideoState.Loaded) Ads.PlayIfLoaded();
        else if (state == AdVideoState.WaitingForRequest && IsOnTop) ForceCloseView();
    }
}

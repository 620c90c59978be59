using Game.Data.Server.Connection;

namespace Game.Ui.Messages;

/// <summary>Shown while the game cannot get the time from its server. It closes by itself once the internet is reachable.</summary>
public sealed partial class NoConnectionWindowView : TypedView
{
    private const float CheckIntervalSeconds = 1;

    private float _sinceCheck;

    public override ViewType Type => ViewType.NoConnectionWindowView;

    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;
    [Inject] private IPlayerService Player { get; set; } = null!;

    public override bool CanCloseView() => LifeCycle.LoadingState == LoadingState.Loaded && InternetReachabilityService.IsReachable;

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        // At start-up, the loading window would cover this one.
        LoadingWindowView.Shown?.GameObject.SendToBack();
        _frame.Host = (PopupHost.Searching with { Picture = null }).For(Player.Gender);
        _searcher.SetSkin(Player.Gender == Gender.female ? "searching_girl" : "searching");
        BindClick(_retry, () =>
        {
            TryCloseView();
            PlaySearchAnimation();
        });
        PlaySearchAnimation();
    }

    protected override void Update()
    {
        base.Update();
        _sinceCheck += Time.DeltaTime;
        if (_sinceCheck <= CheckIntervalSeconds) return;
        _sinceCheck = 0;
        InternetReachabilityService.CheckConnection();
        TryCloseView();
    }

    private void PlaySearchAnimation() => _searcher.Play("disconnect_start", "disconnect_idle");
}

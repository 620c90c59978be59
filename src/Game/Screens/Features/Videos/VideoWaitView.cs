namespace Game.Screens.Features.Videos;

/// <summary>A window that waits for a video: it starts it once it has loaded, and closes when the request is over.</summary>
public abstract class VideoWaitView : TypedView
{
    [Inject] private IAdService Ads { get; set; } = null!;

    /// <summary>Asking gives the video up, unless it is playing already.</summary>
    public override bool CanCloseView() => Ads.TryCancelAd();

    protected override void Update()
    {
        var state = Ads.GetAdVideoLoadingState();
        if (state == AdVideoState.Loaded) Ads.PlayIfLoaded();
        else if (state == AdVideoState.WaitingForRequest && IsOnTop) ForceCloseView();
    }
}

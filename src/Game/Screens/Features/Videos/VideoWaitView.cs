namespace Game.Screens.Features.Videos;

/// <summary>A window that waits for a video: it starts it once it has loaded, and closes when the request is over.</summary>
public abstract class VideoWaitView : TypedViewWithCloseButton
{
    [Inject] private IAdService Ads { get; set; } = null!;

    /// <summary>Asking gives the video up, unless it is playing; so it counts for a frame or two after it has left the screen.</summary>
    public override bool CanCloseView() => Ads.GetAdVideoLoadingState() != AdVideoState.Playing && Ads.TryCancelAd();

    protected override void Update()
    {
        var state = Ads.GetAdVideoLoadingState();
        if (state == AdVideoState.Loaded) Ads.PlayIfLoaded();
        else if (state == AdVideoState.WaitingForRequest && IsOnTop) ForceCloseView();
    }
}

namespace Game.Screens.Features.Videos;

/// <summary>Base of the windows shown while a video loads. They play it once it is loaded, and close when the ad request ends.</summary>
public abstract class VideoWaitView : TypedViewWithCloseButton
{
    [Inject] private IAdService Ads { get; set; } = null!;

    /// <summary>Cancels the video, and returns false if that is impossible because it is already playing.</summary>
    public override bool CanCloseView() => Ads.GetAdVideoLoadingState() != AdVideoState.Playing && Ads.TryCancelAd();

    protected override void Update()
    {
        var state = Ads.GetAdVideoLoadingState();
        if (state == AdVideoState.Loaded) Ads.PlayIfLoaded();
        else if (state == AdVideoState.WaitingForRequest && IsOnTop) ForceCloseView();
    }
}

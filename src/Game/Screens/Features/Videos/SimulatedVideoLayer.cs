namespace Game.Screens.Features.Videos;

/// <summary>The layer above all windows that shows the simulated advert while it plays.</summary>
public sealed class SimulatedVideoLayer : GameBehaviour
{
    private SimulatedVideoView? _video;

    [Inject] private SimulatedVideoPlayer Player { get; set; } = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        Subscribe(Player.IsPlaying, isPlaying =>
        {
            _video?.Dismiss();
            if (isPlaying || _video is not null) Pointer.Interrupt();
            _video = isPlaying ? GameObject.AddChild(new SimulatedVideoView()) : null;
        });
    }
}

/*
 * Opens the first step of "Home", lays the blur cover over it and restarts the transition at a
 * fixed interval while frames are timed. Both figures come from that one series.
 */
namespace Benchmarks;

/// <summary>The gallery's home under one transition after another: capture, passes and the fading cover.</summary>
internal sealed class BlurredChange : WindowBenchmark
{
    private const int FramesOfAChange = 15;

    private readonly BlurTransitionSingleton _cover = new();

    protected override void Build(Stage stage)
    {
        stage.StepsOf("Home").First().Act();
        World.Canvas.AddChild(_cover).GameObject.Add(new ScreenBlurController());
    }

    protected override IEnumerable<Figure> MeasureMore()
    {
        var frames = Frames(() =>
        {
            // Starts at frame counts such as 15, 30 and 45, so the frames between them count too.
            if (Time.FrameCount % FramesOfAChange == 0) _cover.Transition(null, updateBackground: true);
        });
        yield return new Figure("a frame of a change", frames.Mean, "ms");
        yield return new Figure("95 in 100 frames of a change", frames.Slow, "ms", 16.7);
    }
}

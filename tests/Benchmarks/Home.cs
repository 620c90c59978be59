namespace Benchmarks;

/// <summary>The gallery's home: the room, the breathing hero and the controls of the main screen, without the game behind them.</summary>
internal sealed class Home : WindowBenchmark
{
    protected override void Build(Stage stage) => stage.StepsOf("Home").First().Act();

    protected override IEnumerable<Figure> MeasureMore()
    {
        var home = World.Find("Home");
        var swaying = Frames(() => home.Position = new Vector2(0, 60 * MathF.Sin(Time.FrameCount * 0.1f)));
        yield return new Figure(MovingFrames, swaying.Slow, "ms", 16.7);
    }
}

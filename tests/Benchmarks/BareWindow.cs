namespace Benchmarks;

/// <summary>A window with nothing in it: what the machine and the libraries cost before the game adds anything.</summary>
internal sealed class BareWindow : WindowBenchmark
{
    protected override void Build(Stage stage) => World.Canvas.AddChild(new Box(Color.Hex(0x521C68)));

    protected override IEnumerable<Figure> MeasureMore() => [new(MovingFrames, Frames(Window.Invalidate).Slow, "ms")];
}

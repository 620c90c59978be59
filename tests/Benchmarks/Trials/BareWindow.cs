namespace Benchmarks.Trials;

/// <summary>A window with nothing but a button in it: what the machine and the libraries cost before the game adds anything.</summary>
internal sealed class BareWindow : Trial
{
    public static int Run(string[] arguments) => Host.Run(arguments, nameof(BareWindow), new WindowOptions("Bare window"), world =>
        world.Canvas.AddChild(new Box(Color.Hex(0x521C68)) { Name = StartTrial.Target, Components = [new Button()] }));

    protected override IEnumerable<Figure> Measure()
    {
        Record(Paced(60));
        var (resting, whole) = (Record(Paced(60)), Record(Paced(60), _ => Window.Invalidate()));
        return
        [
            Goal.Memory.At(Memory.Proportional), Goal.Frame.At(resting.Mean), Goal.OwnWork.At(resting.MeanWork),
            Goal.Allocated.At(resting.Average(frame => frame.Bytes)), Goal.Scrolling.At(whole.Slow), Goal.Changing.At(whole.Slow),
        ];
    }
}

namespace Benchmarks.Trials;

/// <summary>Measures a window that contains only a button, to compare the game with what the machine and the libraries need.</summary>
internal sealed class BareWindow : Trial
{
    public static int Run(string[] arguments) => Host.Run(arguments, nameof(BareWindow), new WindowOptions("Bare window"), world =>
        world.Canvas.AddChild(new Box(Color.Hex(0x521C68)) { Name = StartTrial.Target, Components = [new Button()] }));

    protected override IEnumerable<Figure> Measure()
    {
        Record(Paced(60));
        var resting = Record(Paced(60));
        var whole = Record(Paced(60), _ => Window.Invalidate());
        return
        [
            Goal.Memory.At(Memory.Proportional), Goal.Frame.At(resting.Mean), Goal.OwnWork.At(resting.MeanWork),
            Goal.Allocated.At(resting.Average(frame => frame.Bytes)), Goal.Scrolling.At(whole.Slow), Goal.Changing.At(whole.Slow),
        ];
    }
}

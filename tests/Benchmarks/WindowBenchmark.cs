/*
 * Times a real window from launch to its first answered tap, then its frames, allocations and
 * memory. Derived classes fill the stage in Build and can add figures in MeasureMore. Window must
 * be set before either runs, because the tap and the frames step it directly. Measure is an
 * iterator: each stage of the work runs only when the caller asks for the next figure, and the
 * window closes when the enumeration ends.
 */
using System.Diagnostics;

namespace Benchmarks;

/// <summary>Measures start, memory and frames of whatever it builds in a real window.</summary>
internal abstract class WindowBenchmark : Benchmark
{
    protected const string MovingFrames = "95 in 100 frames while all moves";

    private const int WarmUpFrames = 300, MeasuredFrames = 600;

    protected GameWindow Window { get; private set; } = null!;

    protected static World World => World.Current;

    public sealed override IEnumerable<Figure> Measure(Run run)
    {
        using var window = Window = new GameWindow(new WindowOptions(GetType().Name) { Size = run.WindowSize, WaitsForDisplay = false });
        using var stage = new Stage(new WorldOptions(), window);
        Build(stage);
        AnswerFirstTap();
        yield return new Figure("start to the first answered tap", Stopwatch.GetElapsedTime(run.LaunchedAt).TotalSeconds, "s", 1.5);

        // The resting frames run first, then those that are invalidated before each step. The draw
        // calls below are read after the second series.
        var (resting, whole) = (Frames(), Frames(window.Invalidate));
        yield return new Figure("a frame", resting.Mean, "ms", 10);
        yield return new Figure("a frame with every pixel drawn anew", whole.Mean, "ms", 16.7);
        yield return new Figure("  of that our own work", whole.MeanWork, "ms", 2);
        yield return new Figure("  its draw calls", window.DrawCalls, "");
        // If text changed in every frame, the list is empty, and a 0 stands in so that the average
        // does not throw.
        yield return new Figure("allocated in a frame without new text", resting.Bytes.DefaultIfEmpty().Average(), "B", 1);
        yield return new Figure("  such frames that allocate at all", resting.Bytes.DefaultIfEmpty().Average(Math.Sign) * 100, "%");
        foreach (var figure in MeasureMore()) yield return figure;
        // Read after MeasureMore, so it includes what that has loaded.
        yield return new Figure("memory (PSS)", Megabytes(), "MB", 200);
        foreach (var error in stage.Close()) Console.Error.WriteLine(error);
    }

    protected abstract void Build(Stage stage);

    protected virtual IEnumerable<Figure> MeasureMore() => [];

    /// <summary>Steps the window until all pictures show and a tap has been answered.</summary>
    protected virtual void AnswerFirstTap()
    {
        var button = World.Canvas.AddChild(new Button());
        var isAnswered = false;
        button.Clicked.Add(() => isAnswered = true);
        // Steps at least once, so that the new button has been through a frame before its centre
        // is read for the tap.
        do Window.Step();
        while (!Graphics.PicturesReady);

        Pointer.Press(button.GameObject.CanvasRect.Centre);
        Pointer.Release(button.GameObject.CanvasRect.Centre);
        while (!isAnswered) Window.Step();
        // Keeps the button out of the measured frames.
        button.GameObject.Destroy();
    }

    protected FrameTimes Frames(Action? beforeEach = null)
    {
        var (times, work, allocated) = (new double[MeasuredFrames], 0.0, new List<long>(MeasuredFrames));
        // Collected once for the whole series: the text of a label that is added later is not
        // compared.
        var labels = World.Root.GetAllInChildren<Label>(includeInactive: true);
        // Frames -300 to -1 warm up and are not recorded.
        for (var frame = -WarmUpFrames; frame < MeasuredFrames; frame++)
        {
            // Copied before the counters are read, so that this list does not count as an
            // allocation of the frame.
            var texts = labels.ConvertAll(label => label.Text);
            var (start, bytes) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
            beforeEach?.Invoke();
            Window.Step();
            if (frame < 0) continue;
            times[frame] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            work += Window.WorkTime.TotalMilliseconds;
            // Must come before the comparison below, which allocates too.
            bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
            if (labels.Select(label => label.Text).SequenceEqual(texts)) allocated.Add(bytes);
        }

        Array.Sort(times);
        // The times are sorted, so index 570 of 600 leaves the 30 slowest from there on.
        return new FrameTimes(times.Average(), times[MeasuredFrames * 95 / 100], work / MeasuredFrames, allocated);
    }

    private static double Megabytes()
    {
        const string Summary = "/proc/self/smaps_rollup";
        if (!File.Exists(Summary)) return Environment.WorkingSet / 1048576.0;
        var line = File.ReadLines(Summary).First(line => line.StartsWith("Pss:", StringComparison.Ordinal));
        // The second word of the line is in kilobytes: 153600 gives 150 MB.
        return int.Parse(line.Split(' ', StringSplitOptions.RemoveEmptyEntries)[1]) / 1024.0;
    }
}

/// <summary>In milliseconds; 95 frames in 100 are quicker than <paramref name="Slow"/>.</summary>
/// <param name="Bytes">What each frame allocated in which no text changed.</param>
internal readonly record struct FrameTimes(double Mean, double Slow, double MeanWork, List<long> Bytes);

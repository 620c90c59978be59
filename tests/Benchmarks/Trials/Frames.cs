using System.Diagnostics;

namespace Benchmarks.Trials;

/// <summary>Runs frames of a window and records the time and memory that each one needed. Times are in milliseconds.</summary>
internal sealed class Frames : List<Frames.Cost>
{
    public Frames(GameWindow window, int count, Action<int>? beforeEach) : base(count)
    {
        var labels = new List<Label>();
        var texts = new List<string>();
        var hasBegun = false;
        var bytesBefore = 0L;
        var timeBeforeFrame = TimeSpan.Zero;
        var awake = World.Current.Canvas.AddChild(new DrawsEachFrame());
        window.Run(() =>
        {
            var bytes = GC.GetAllocatedBytesForCurrentThread() - bytesBefore;
            if (!window.HasAttention) throw new HostException("The window lost the focus, and so draws less; leave it in front.");
            var hasNewText = ReadTexts();
            var time = window.FrameTime + timeBeforeFrame;
            var work = window.WorkTime + timeBeforeFrame;
            if (hasBegun) Add(new Cost(time.TotalMilliseconds, work.TotalMilliseconds, bytes, hasNewText));
            if (Count == count) return true;

            hasBegun = true;
            bytesBefore = GC.GetAllocatedBytesForCurrentThread();
            var start = Stopwatch.GetTimestamp();
            beforeEach?.Invoke(Count);
            timeBeforeFrame = Stopwatch.GetElapsedTime(start);
            return false;
        });

        awake.GameObject.Destroy();

        // Allocates nothing, because that would cause garbage collections that the game does not have.
        bool ReadTexts()
        {
            labels.Clear();
            World.Current.Canvas.Collect(labels, includeInactive: false);
            var isNew = labels.Count != texts.Count;
            for (var index = 0; index < labels.Count && !isNew; index++) isNew = labels[index].Text != texts[index];
            texts.Clear();
            foreach (var label in labels) texts.Add(label.Text);
            return isNew;
        }
    }

    public double Mean => this.Average(frame => frame.Time);

    public double Longest => this.Max(frame => frame.Time);

    public double MeanWork => this.Average(frame => frame.Work);

    /// <summary>The 95th percentile of the frame times.</summary>
    public double Slow => SlowOf(this);

    public static double SlowOf(IReadOnlyCollection<Cost> frames) =>
        frames.Select(frame => frame.Time).Order().ElementAt(frames.Count * 95 / 100);

    /// <summary>Without input, the window would soon draw fewer frames.</summary>
    private sealed class DrawsEachFrame : Component
    {
        protected override void Update() => Screen.RequestDraw();
    }

    /// <param name="Work">The time without waiting for the rasteriser.</param>
    public readonly record struct Cost(double Time, double Work, long Bytes, bool HasNewText);
}

using System.Diagnostics;
using Game.Testing;

namespace Benchmarks;

/// <summary>The frames in which the game saves by itself. The file is written beside the game; building its table is not.</summary>
internal sealed class Autosave : Benchmark
{
    private const int Saves = 7;
    private const double FrameMilliseconds = 1000.0 / 60;

    public override IEnumerable<Figure> Measure(Run run)
    {
        using var game = TestGame.Playing(new TestSetup { Save = { ["JobsService/_currentJobId"] = "\"14\"" } });
        var save = game.Get<SaveService>();
        var frames = new List<double>();
        while (frames.Count < Saves)
        {
            var (write, start) = (save.BackgroundWrite, Stopwatch.GetTimestamp());
            game.Step();
            if (save.BackgroundWrite == write) continue;
            frames.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            // The runtime optimises code in its own time, of which a real game has ten seconds between two saves.
            Thread.Sleep(500);
        }

        return
        [
            new("frame of the first autosave", frames[0], "ms", FrameMilliseconds),
            new("frame of a later autosave, median", frames.Order().ElementAt(Saves / 2), "ms", FrameMilliseconds),
        ];
    }
}

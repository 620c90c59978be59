/*
 * Measures the helpers in this process, then starts the bare window and the game anew for each
 * trial, and hands all figures to the report. Both subjects keep one data folder throughout, so
 * StartOf has to be the first call on each: only then is its first start really one in a new
 * folder.
 */
using Benchmarks.Helpers;
using Benchmarks.Trials;

namespace Benchmarks;

/// <summary>Runs all trials with the real program and a late save, and some with a bare window.</summary>
internal sealed class Survey(string size, bool isShort)
{
    /// <summary>
    /// An odd number, so that the median is a single measured start.
    /// </summary>
    private int Starts => isShort ? 1 : 5;

    private double Pace => isShort ? 0.2 : 1;

    public void Run()
    {
        List<Figure> helpers =
        [
            .. TextCosts.Measure(), .. FramePath.Measure(), .. GuiCosts.Measure(), .. InspectorPage.Measure(), .. CollectionCosts.Measure(),
            .. ImportCosts.Measure(),
        ];
        var save = LateSave.After(TimeSpan.FromHours(1));
        // This same executable, which shows the bare window when started for a trial.
        using var bare = new Subject(Environment.ProcessPath!, size);
        using var game = new Subject(Subject.Built, size, save);
        List<Figure> ofBare = [.. StartOf(bare, Goal.Start), .. bare.Measure<BareWindow>(Pace, measuresFrames: true)];
        List<Figure> ofGame =
        [
            .. StartOf(game, Goal.Start), .. game.Measure<PlayTrial>(Pace, measuresFrames: true),
            .. game.Measure<GuiTrial>(Pace, measuresFrames: true), .. game.Measure<AbsenceTrial>(),
            .. LeftOpenTrial.IsPossible ? game.Measure<LeftOpenTrial>(Pace) : [],
        ];
        Report.Print([.. ofGame, .. Published(save), .. helpers], ofBare);
    }

    /// <summary>Returns the median of several starts and, separately, the very first start in a new data folder.</summary>
    private Figure[] StartOf(Subject subject, Goal goal)
    {
        // The first value is set apart; of the other five, sorted, index 5 / 2 = 2 is the median,
        // and a short run takes its only one at index 0.
        double[] seconds = [.. Enumerable.Range(0, 1 + Starts).Select(_ => subject.Measure<StartTrial>().Single().Value)];
        var name = goal == Goal.Start ? "the very first start" : "the very first start, published";
        return [goal.At(seconds.Skip(1).Order().ElementAt(Starts / 2)), new(name, seconds[0], "s")];
    }

    private Figure[] Published(string save)
    {
        // Publishing is slow, so a short run leaves these figures out.
        if (isShort) return [];
        using var program = new PublishedProgram();
        using var published = new Subject(program.Path, size, save);
        return StartOf(published, Goal.PublishedStart);
    }
}

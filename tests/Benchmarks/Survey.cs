using Benchmarks.Helpers;
using Benchmarks.Trials;

namespace Benchmarks;

/// <summary>Runs all trials with the real program and a late save, and some with a bare window.</summary>
internal sealed class Survey(string size, bool isShort)
{
    private int Starts => isShort ? 1 : 5;

    private double Pace => isShort ? 0.2 : 1;

    public void Run()
    {
        List<Figure> helpers =
        [
            .. TextCosts.Measure(), .. FramePath.Measure(), .. GuiCosts.Measure(), .. InspectorPage.Measure(), .. CollectionCosts.Measure(),
            .. ImportCosts.Measure(),
        ];
        var save = LateSave(absence: TimeSpan.FromHours(1));
        using var bare = new Subject(Environment.ProcessPath!, size);
        using var game = new Subject(Subject.Built, size, save);
        List<Figure> ofBare = [.. StartOf(bare, Goal.Start), .. bare.Measure<BareWindow>(Pace)];
        List<Figure> ofGame =
        [
            .. StartOf(game, Goal.Start), .. game.Measure<PlayTrial>(Pace), .. game.Measure<GuiTrial>(Pace), .. game.Measure<AbsenceTrial>(),
        ];
        IEnumerable<Figure> leftOpen = LeftOpen.IsPossible ? new LeftOpen(Subject.Built, size, Pace).Measure() : [];
        Report.Print([.. ofGame, .. leftOpen, .. Published(save), .. helpers], ofBare);
    }

    /// <summary>Compares the processor time of the game with that of another build.</summary>
    public void CompareLeftOpen(string otherProgram)
    {
        List<Figure> others = [.. new LeftOpen(otherProgram, size, Pace).Measure()];
        List<Figure> own = [.. new LeftOpen(Subject.Built, size, Pace).Measure()];
        Console.WriteLine($"{"",-60}{"other",8}{"this",8}{"ratio",8}");
        foreach (var (before, now) in others.Zip(own))
            Console.WriteLine($"{now.Name,-60}{before.Value,6:0} %{now.Value,6:0} %{now.Value / before.Value,8:0.00}");
    }

    public static string LateSave(TimeSpan absence)
    {
        using var game = LateGame.Start(new() { World = new() { StartTime = DateTime.UtcNow - absence, TimeZone = TimeZoneInfo.Local } });
        return File.ReadAllText(game.Close().SavePath);
    }

    /// <summary>Returns the median of several starts and, separately, the very first start in a new data folder.</summary>
    private Figure[] StartOf(Subject subject, Goal goal)
    {
        double[] seconds = [.. Enumerable.Range(0, 1 + Starts).Select(_ => subject.Measure<StartTrial>().Single().Value)];
        var name = goal == Goal.Start ? "the very first start" : "the very first start, published";
        return [goal.At(seconds.Skip(1).Order().ElementAt(Starts / 2)), new(name, seconds[0], "s")];
    }

    private Figure[] Published(string save)
    {
        if (isShort) return [];
        var folder = Directory.CreateTempSubdirectory("published-");
        try
        {
            using var published = new Subject(Subject.Publish(folder.FullName), size, save);
            return StartOf(published, Goal.PublishedStart);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }
}

/*
 * Runs the same trials on the other program and on this build, and prints a row for each figure
 * with both values and their ratio. Starts are repeated and reduced to a median, while the trial
 * that stays open runs once for each program.
 */
using Benchmarks.Trials;

namespace Benchmarks;

/// <summary>Measures another build and this one, both published, in turns.</summary>
internal sealed class Comparison(string otherProgram, string size)
{
    // The median of so many varies by some 10 ms.
    private const int Starts = 15;

    public void Run()
    {
        // Checked first, because the trial that needs them comes last, after sixty starts.
        if (!LeftOpenTrial.IsPossible) throw new HostException("The comparison needs an X11 display and xdotool.");
        using var own = new PublishedProgram();
        string[] programs = [otherProgram, own.Path];
        Console.WriteLine($"{"",-60}{"other",10}{"this",10}{"ratio",8}");
        CompareStarts("the start of a new player", programs, () => null);
        CompareStarts("the start with a late save", programs, () => LateSave.After(TimeSpan.FromMinutes(1)));
        var leftOpen = programs.Select(program => Measure<LeftOpenTrial>(program, LateSave.After(TimeSpan.FromHours(1)))).ToList();
        foreach (var (before, now) in leftOpen[0].Zip(leftOpen[1])) Print(now.Name, before.Value, now.Value, now.Unit);
    }

    private void CompareStarts(string name, string[] programs, Func<string?> save)
    {
        // Each round measures both programs in succession, so a slow drift of the machine affects
        // both alike. The save is created anew for each start.
        var rounds = new List<double[]>();
        while (rounds.Count < Starts) rounds.Add([.. programs.Select(program => Measure<StartTrial>(program, save()).Single().Value)]);
        Print(name, Median(0), Median(1), "s");

        // With 15 rounds the index is 7, the middle value; an even count would take the upper of
        // two.
        double Median(int program) => rounds.Select(round => round[program]).Order().ElementAt(Starts / 2);
    }

    private List<Figure> Measure<T>(string program, string? save) where T : Trial
    {
        using var subject = new Subject(program, size, save);
        return subject.Measure<T>();
    }

    private static void Print(string name, double other, double own, string unit) =>
        Console.WriteLine($"{name,-60}{other,8:0.00} {unit}{own,8:0.00} {unit}{own / other,8:0.00}");
}

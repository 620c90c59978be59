namespace Endurance.RandomPlay;

/// <summary>Plays at random: half of the actions from the seed, half from the next. Odd seeds begin a new game, even ones a late.</summary>
internal sealed class Monkey : Trial
{
    private const int ActionsBetweenHomecomings = 400;

    // A restart would hide what has piled up, so this share of the actions, at the end, is played in one sitting.
    private const double LastSittingShare = 0.4;

    // The tutorials come once in a life, so a new game is begun again and again during this first share.
    private const double BeginningsShare = 0.3;
    private const int ActionsOfABeginning = 3 * ActionsBetweenHomecomings;

    public override int FullCount => 100_000;

    public override void Run(int count, int seed, Findings findings)
    {
        var visited = new HashSet<ViewType>();
        foreach (var roundSeed in (int[])[seed, seed + 1])
        {
            var isLate = roundSeed % 2 == 0;
            var round = $"in the {(isLate ? "late" : "new")} game; to see it again: monkey --seed {roundSeed} --count {count}";
            findings.Attempt(round, () =>
            {
                using var playground = new Playground(roundSeed, isLate, findings, visited);
                Play(playground, count / 2, findings);
            });
        }

        var missed = WindowTemplate.All.Select(window => window.Type).Except(visited).Order();
        Console.WriteLine($"Windows never on top: {string.Join(", ", missed)}");
    }

    private static void Play(Playground playground, int actions, Findings findings)
    {
        var (moves, wayHome, memory) = (new Moves(playground), new WayHome(playground), new MemoryWatch());
        try
        {
            for (var action = 1; action <= actions; action++)
            {
                playground.MayRestart = action <= actions * (1 - LastSittingShare);
                findings.Count($"actions: {moves.MakeOne()}");
                playground.Check();
                if (action % ActionsBetweenHomecomings != 0 && action != actions) continue;

                playground.Diary.Pin();
                wayHome.Go();
                playground.Diary.Unpin();
                findings.Count("times back at a usable main screen");
                if (!playground.MayRestart) memory.Measure();
                if (!playground.IsLate && action <= actions * BeginningsShare && action % ActionsOfABeginning == 0) playground.StartOver();
            }

            memory.Judge(findings);
        }
        catch
        {
            playground.Diary.Print();
            throw;
        }

        Console.WriteLine(playground.Summary());
    }
}

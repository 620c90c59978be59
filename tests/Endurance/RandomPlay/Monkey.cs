namespace Endurance.RandomPlay;

/// <summary>
/// Plays at random, half of the actions with the seed and half with the next one. Odd seeds start a new game, even ones a late one.
/// </summary>
internal class Monkey : Trial
{
    private const int ActionsBetweenReturns = 400;

    // A restart would hide a memory leak, so the last part of the actions is played without one.
    private const double ShareWithoutRestart = 0.4;

    // Each tutorial runs only once per game, so the first part of the actions is spent on several new games.
    private const double ShareOfNewGames = 0.3;
    private const int ActionsPerNewGame = 3 * ActionsBetweenReturns;

    public override int FullCount => 100_000;

    /// <summary>Whether it plays a development build and also uses the developer panel.</summary>
    protected virtual bool HasPanel => false;

    public override void Run(int count, int seed, Findings findings)
    {
        using var connections = new Connections();
        var visited = new HashSet<ViewType>();
        foreach (var roundSeed in (int[])[seed, seed + 1])
        {
            var isLate = roundSeed % 2 == 0;
            var command = $"{GetType().Name.ToLowerInvariant()} --seed {roundSeed} --count {count}";
            var round = $"in the {(isLate ? "late" : "new")} game; to see it again: {command}";
            findings.Attempt(round, () =>
            {
                using var playground = new Playground(roundSeed, isLate, HasPanel, findings, visited);
                Play(playground, count / 2, findings);
            });
        }

        findings.Attempt("without any server", () => Require(connections.Count == 0, "The game tried to open a connection."));
        var missed = WindowTemplate.All.Select(window => window.Type).Except(visited).Order();
        Console.WriteLine($"Windows never on top: {string.Join(", ", missed)}");
    }

    private static void Play(Playground playground, int actions, Findings findings)
    {
        var moves = new Moves(playground);
        var wayHome = new WayHome(playground);
        var memory = new MemoryWatch();
        try
        {
            for (var action = 1; action <= actions; action++)
            {
                playground.MayRestart = action <= actions * (1 - ShareWithoutRestart);
                findings.Count($"actions: {moves.MakeOne()}");
                playground.Check();
                if (action % ActionsBetweenReturns != 0 && action != actions) continue;

                playground.Diary.Pin();
                wayHome.Go();
                playground.Diary.Unpin();
                findings.Count("returns to a working main screen");
                // Development builds remember up to 10,000 events.
                playground.Game.Get<AnalyticService>().DebugLog.Clear();
                if (!playground.MayRestart) memory.Measure();
                if (!playground.IsLate && action <= actions * ShareOfNewGames && action % ActionsPerNewGame == 0) playground.StartOver();
            }

            memory.Check(findings);
        }
        catch
        {
            playground.Diary.Print();
            throw;
        }

        Console.WriteLine(playground.Summary());
    }
}

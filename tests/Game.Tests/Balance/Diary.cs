namespace Game.Tests.Balance;

internal enum Step { Job, Feature, Level, Rung, Thing, Story, Follower }

/// <summary>A time in a simulated game.</summary>
/// <param name="Played">The time that the player has spent in the game.</param>
/// <param name="Earned">All money earned so far.</param>
internal readonly record struct Moment(TimeSpan SinceStart, TimeSpan Played, double Earned)
{
    public double Day => SinceStart.TotalDays;

    public override string ToString() => Played.TotalHours < 1 ? $"minute {Played.TotalMinutes:0.0}" : $"day {Day:0.0}";
}

/// <summary>The log of a simulated player: what was reached, and when.</summary>
internal sealed class Diary(string player)
{
    /// <summary>The habit that tells the player from the others, such as "without videos".</summary>
    public string Player => player;

    public List<Entry> Entries { get; } = [];
    public List<Visit> Visits { get; } = [];

    /// <summary>The last job and the last rung of each ladder.</summary>
    public List<(Step Step, string Id)> Summits { get; } = [];

    /// <summary>The jobs, rungs, levels and stories that were never reached.</summary>
    public List<(Step Step, string Id)> Missed { get; } = [];

    public int GoalsClaimed { get; set; }

    /// <summary>When the player collected the reward of a goal or a task.</summary>
    public List<Moment> Payouts { get; } = [];

    /// <summary>The start of the task that asks the player to come back in two hours; it ends the opening.</summary>
    public Moment? SentAway { get; set; }

    public Moment End => Visits[^1].End;

    public IEnumerable<Entry> All(Step step) => Entries.Where(entry => entry.Step == step);

    public Moment When(Step step, string id) => All(step).FirstOrDefault(entry => entry.Id == id)?.At
        ?? throw new InvalidOperationException(
            $"A dead end {player}: {step} {id} was not reached by {End}; the last step was {Entries[^1]}.");

    public override string ToString() => string.Join('\n', Entries);

    /// <param name="WantedFor">For a rung: how long it was the cheapest one that the player did not have.</param>
    public sealed record Entry(Step Step, string Id, Moment At, TimeSpan WantedFor, double IncomePerHour, double Knowledge, double Respect)
    {
        public override string ToString() =>
            $"{At,-12}{$"{Step} {Id}",-44}{IncomePerHour,14:N0} an hour{Knowledge,8:N0} knowledge{Respect,8:N0} respect";
    }

    /// <param name="Purchases">Skill levels, rungs and jobs.</param>
    /// <param name="GoalsClaimed">All goals claimed so far.</param>
    /// <param name="RunningGoals">The goals that go on after the visit.</param>
    public sealed record Visit(Moment End, int Purchases, int GoalsClaimed, int RunningGoals);
}

namespace Game.Tests.Balance;

/// <summary>When the simulated players reached what, with one column for each.</summary>
internal static class MilestoneTable
{
    private const int Month = 28;
    private const int ColumnWidth = 9;
    private static readonly int[] Levels = [5, 10, 20, 30, 40, 50, 60];
    private static readonly int[] Rungs = [10, 15, 20, 25, 30, 34];

    public static string Of(IEnumerable<Diary> lives)
    {
        var columns = lives.ToList();
        var jobs = columns.SelectMany(life => life.All(Step.Job)).Select(job => int.Parse(job.Id)).Distinct().Order();
        return string.Join('\n',
        [
            Line("", life => life.Player.Split(' ')[0]),
            Line("", life => life.Player.Split(' ')[^1]),
            .. jobs.Select(job => Line($"Job {job}", life => Time(life.All(Step.Job), $"{job}"))),
            .. Levels.Select(level => Line($"Level {level}", life => Time(life.All(Step.Level), $"{level}"))),
            .. Rungs.Select(rung => Line($"{rung} rungs", life => Time(life.All(Step.Rung).Skip(rung - 1)))),
            Line("Longest wait", life => $"{LongestWait(life):0.0}"),
            Line("Goals claimed", life => $"{FirstMonth(life).Last().GoalsClaimed}"),
            Line("All stuck", life => $"{FirstMonth(life).Average(visit => visit.RunningGoals == 0 ? 100 : 0):0}%"),
            Line("Earned (M)", life => $"{FirstMonth(life).Last().End.Earned / 1e6:0}"),
            "Times are days, with m minutes of play; the last four lines describe the first 28 days.",
            "Longest wait: days without a new job or rung. All stuck: visits after which no goal was running.",
        ]);

        string Line(string name, Func<Diary, string> cell) =>
            $"{name,-14}{string.Concat(columns.Select(life => cell(life).PadLeft(ColumnWidth)))}";
    }

    private static string Time(IEnumerable<Diary.Entry> entries, string? id = null) =>
        entries.FirstOrDefault(entry => id is null || entry.Id == id) is not { } entry ? "-"
        : entry.At.Day < 0.25 ? $"{entry.At.Played.TotalMinutes:0}m" : $"{entry.At.Day:0.0}";

    private static double LongestWait(Diary life)
    {
        var end = Math.Min(Month, life.End.Day);
        var days = life.Entries.Where(entry => entry.Step is Step.Job or Step.Rung).Select(entry => entry.At.Day).Where(day => day < end);
        return days.Append(end).Zip(days.Prepend(0), (next, last) => next - last).Max();
    }

    private static IEnumerable<Diary.Visit> FirstMonth(Diary life) => life.Visits.Where(visit => visit.End.Day <= Month);
}

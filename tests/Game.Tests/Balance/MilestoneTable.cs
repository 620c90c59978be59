namespace Game.Tests.Balance;

/// <summary>When the simulated players reached what, with one column for each habit.</summary>
internal static class MilestoneTable
{
    private const int Month = 28;
    private const int ColumnWidth = 9;
    private static readonly int[] Levels = [5, 10, 20, 30, 40, 50, 60];
    private static readonly int[] Rungs = [10, 15, 20, 25, 30, 34];

    public static string Of(IEnumerable<SimilarLives> lives)
    {
        var columns = lives.ToList();
        var jobs = columns.SelectMany(life => life.Diaries).SelectMany(diary => diary.All(Step.Job)).Select(job => int.Parse(job.Id));
        return string.Join('\n',
        [
            Line("", life => $"{life}".Split(' ')[0]),
            Line("", life => $"{life}".Split(' ')[^1]),
            .. jobs.Distinct().Order().Select(job => Line($"Job {job}", life => Time(life, Step.Job, $"{job}"))),
            .. Levels.Select(level => Line($"Level {level}", life => Time(life, Step.Level, $"{level}"))),
            .. Rungs.Select(rung => Line($"{rung} rungs", life => Time(life, diary => diary.All(Step.Rung).ElementAtOrDefault(rung - 1)))),
            Line("Longest wait", life => $"{life.Median(LongestWait):0.0}"),
            Line("Goals claimed", life => $"{life.Median(diary => FirstMonth(diary).Last().GoalsClaimed)}"),
            Line("All stuck", life => $"{life.Median(diary => FirstMonth(diary).Average(visit => visit.RunningGoals == 0 ? 100 : 0)):0}%"),
            Line("Earned (M)", life => $"{life.Median(diary => FirstMonth(diary).Last().End.Earned) / 1e6:0}"),
            "Each number is the median of three players.",
            "Times are days, with m minutes of play; the last four lines describe the first 28 days.",
            "Longest wait: days without a new job or rung. All stuck: visits after which no goal was running.",
        ]);

        string Line(string name, Func<SimilarLives, string> cell) =>
            $"{name,-14}{string.Concat(columns.Select(life => cell(life).PadLeft(ColumnWidth)))}";
    }

    private static string Time(SimilarLives life, Step step, string id) =>
        Time(life, diary => diary.All(step).FirstOrDefault(entry => entry.Id == id));

    private static string Time(SimilarLives life, Func<Diary, Diary.Entry?> find)
    {
        var (day, minute) = life.Median(diary => find(diary) is { At: var at } ? (at.Day, at.Played.TotalMinutes) : (double.MaxValue, 0));
        return day == double.MaxValue ? "-" : day < 0.25 ? $"{minute:0}m" : $"{day:0.0}";
    }

    private static double LongestWait(Diary life)
    {
        var end = Math.Min(Month, life.End.Day);
        var days = life.Entries.Where(entry => entry.Step is Step.Job or Step.Rung).Select(entry => entry.At.Day).Where(day => day < end);
        return days.Append(end).Zip(days.Prepend(0), (next, last) => next - last).Max();
    }

    private static IEnumerable<Diary.Visit> FirstMonth(Diary life) => life.Visits.Where(visit => visit.End.Day <= Month);
}

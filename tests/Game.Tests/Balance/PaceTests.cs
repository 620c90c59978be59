using Xunit.Abstractions;

namespace Game.Tests.Balance;

/// <summary>
/// The pace of the shipped tables. Run with <c>-l "console;verbosity=detailed"</c> to read the table of milestones and the players'
/// diaries.
/// </summary>
public sealed class PaceTests(PaceTests.Lives lives, ITestOutputHelper output) : IClassFixture<PaceTests.Lives>
{
    private Diary[] Finishers => [lives.WithVideos, lives.WithoutVideos];

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Every_job_rung_level_and_story_is_reached(bool withVideos)
    {
        var life = withVideos ? lives.WithVideos : lives.WithoutVideos;
        output.WriteLine($"{life}");

        Assert.Empty(life.Missed);
    }

    [Fact]
    public void The_first_ten_minutes_are_neither_missed_nor_rushed_through()
    {
        foreach (var life in Finishers)
        {
            InMinutes(1, 3, life, Step.Level, "2");
            InMinutes(4, 6, life, Step.Job, "2");
            InMinutes(5, 8, life, Step.Level, "3");
            InMinutes(5, 9, life, Step.Story, life.All(Step.Story).First().Id);
            InMinutes(6, 10, life, Step.Job, "3");
        }
    }

    [Fact]
    public void Who_keeps_playing_reaches_something_every_ten_minutes_until_sent_outside()
    {
        var life = lives.NeverLeaving;
        var sentAway = life.SentAway!.Value.Played;
        Assert.True(sentAway.TotalMinutes is >= 40 and <= 120,
            $"The player is sent outside in minute {sentAway.TotalMinutes:0.0}, which is not within 40 to 120");

        var steps = life.Entries.Select(entry => entry.At).Concat(life.Payouts).Select(at => at.Played).Where(at => at < sentAway).Order();
        var longest = steps.Append(sentAway).Zip(steps.Prepend(TimeSpan.Zero), (next, last) => (Wait: next - last, last)).Max();
        var minutes = longest.Wait.TotalMinutes;
        Assert.True(minutes <= 10, $"Nothing is reached for {minutes:0.0} minutes after {longest.last}");
    }

    [Fact]
    public void The_fourth_job_comes_within_an_hour_of_play_and_the_eighth_within_a_week()
    {
        Assert.All([lives.NeverLeaving, .. Finishers], life => InMinutes(10, 60, life, Step.Job, "4"));
        Assert.All(Finishers, life => InDays(2, 7, life, Step.Job, "8"));
    }

    [Fact]
    public void Hardly_a_day_of_the_first_month_passes_without_a_step()
    {
        foreach (var life in Finishers)
        {
            var emptyDays = Enumerable.Range(0, 28).Except(life.Entries.Select(entry => (int)entry.At.Day)).ToList();
            Assert.True(emptyDays.Count <= 3, $"Nothing is reached {life.Player} on the days {string.Join(", ", emptyDays)}");
        }
    }

    [Fact]
    public void Without_videos_a_new_job_or_rung_comes_every_three_days_until_the_end()
    {
        // Half a day more is allowed, because investments can fail.
        const double LongestWait = 3.5;

        var steps = lives.WithoutVideos.Entries.Where(entry => entry.Step is Step.Job or Step.Rung).ToList();
        Assert.All(steps.Zip(steps.Skip(1)), pair =>
        {
            var (last, next) = pair;
            var wait = next.At.Day - last.At.Day;
            Assert.True(wait <= LongestWait, $"{next.Step} {next.Id} comes {wait:0.0} days after {last.Step} {last.Id}, on {next.At}");
        });
    }

    [Fact]
    public void The_last_job_and_rungs_take_four_to_eight_weeks_and_at_most_twice_as_long_without_videos()
    {
        foreach (var (step, id) in lives.WithVideos.Summits)
        {
            InDays(4 * 7, 8 * 7, lives.WithVideos, step, id);
            var days = lives.WithVideos.When(step, id).Day;
            InDays(days, 2 * days, lives.WithoutVideos, step, id);
        }
    }

    [Fact]
    public void Every_visit_buys_a_skill_a_rung_or_a_job_and_the_goals_keep_coming()
    {
        // Who never leaves has a visit every ten minutes, too.
        Assert.All([lives.NeverLeaving, .. Finishers], life => Assert.DoesNotContain(life.Visits, visit => visit.Purchases == 0));

        // A lower number means that goals require something the player does not have yet, which blocks their slots for days.
        Assert.All(Finishers, life => Assert.InRange(life.GoalsClaimed, 3 * life.Visits.Count, int.MaxValue));
    }

    [Fact]
    public void Every_rung_is_for_a_while_the_cheapest_one_that_is_missing()
    {
        // The first offline incomes can buy two cheap rungs at once, so those are checked with the player who never leaves.
        var firstHours = lives.NeverLeaving.All(Step.Rung).ToList();
        Assert.DoesNotContain(firstHours, rung => rung.WantedFor < TimeSpan.FromSeconds(15));
        foreach (var life in Finishers)
            Assert.DoesNotContain(life.All(Step.Rung).Skip(firstHours.Count), rung => rung.WantedFor < TimeSpan.FromHours(1));
    }

    [Fact]
    public void Caring_for_health_and_happiness_earns_clearly_more_than_neglect()
    {
        var neglected = lives.Neglecting.End;
        var caredFor = lives.WithoutVideos.Visits[lives.Neglecting.Visits.Count - 1].End;
        output.WriteLine($"By {neglected}: {caredFor.Earned:N0} with care, {neglected.Earned:N0} without");

        Assert.InRange(caredFor.Earned / neglected.Earned, 1.5, 5);
    }

    [Fact]
    public void Other_habits_lead_to_no_dead_end()
    {
        output.WriteLine(MilestoneTable.Of(lives.All));
        foreach (var life in lives.OtherHabits)
        {
            InDays(0, 3, life, Step.Job, "5");
            InDays(2, 12, life, Step.Job, "8");
            InDays(8, 24, life, Step.Job, "10");

            // A goal that cannot be started keeps its slot, so in the end such goals would fill all three.
            Assert.All(life.Visits, visit => Assert.NotEqual(0, visit.RunningGoals));
            Assert.InRange(life.Visits.Average(visit => visit.RunningGoals), 2.8, 3);
        }
    }

    private static void InMinutes(double from, double to, Diary life, Step step, string id) =>
        Assert.True(life.When(step, id).Played.TotalMinutes is var minute && minute >= from && minute <= to,
            $"{step} {id} {life.Player}: minute {minute:0.0} is not within {from} to {to}");

    private static void InDays(double from, double to, Diary life, Step step, string id) =>
        Assert.True(life.When(step, id).Day is var day && day >= from && day <= to,
            $"{step} {id} {life.Player}: day {day:0.0} is not within {from:0.0} to {to:0.0}");

    /// <summary>The simulated players. They run in parallel, and once for all tests.</summary>
    public sealed class Lives
    {
        private readonly Task<Diary> _withVideos = Begin(new("with videos", MaxDays: 8 * 7) { WatchesVideos = true });
        private readonly Task<Diary> _withoutVideos = Begin(new("without videos", MaxDays: 16 * 7));
        private readonly Task<Diary> _neglecting = Begin(new("without care", MaxDays: 14) { CaresForStats = false });
        private readonly Task<Diary> _neverLeaving = Begin(new("without a break", MaxDays: 0.25) { EverLeaves = false });
        private readonly Task<Diary>[] _otherHabits =
        [
            Begin(new("without houses", MaxDays: 28) { IgnoredLadder = RespectBoosterType.realestate }),
            Begin(new("with high stakes", MaxDays: 28) { Risk = InvestRiskRate.High }),
            Begin(new("without stakes", MaxDays: 28) { Risk = InvestRiskRate.None }),
        ];

        internal Diary WithVideos => _withVideos.Result;
        internal Diary WithoutVideos => _withoutVideos.Result;
        internal Diary Neglecting => _neglecting.Result;
        internal Diary NeverLeaving => _neverLeaving.Result;
        internal IEnumerable<Diary> OtherHabits => _otherHabits.Select(life => life.Result);
        internal IEnumerable<Diary> All => [WithVideos, WithoutVideos, Neglecting, NeverLeaving, .. OtherHabits];

        private static Task<Diary> Begin(Habits habits) =>
            Task.Factory.StartNew(() => SimulatedPlayer.Play(habits), default, TaskCreationOptions.LongRunning, TaskScheduler.Default);
    }
}

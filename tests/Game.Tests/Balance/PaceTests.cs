using Xunit.Abstractions;

namespace Game.Tests.Balance;

/// <summary>The pace of the shipped tables. Run with <c>-l "console;verbosity=detailed"</c> to read the players' diaries.</summary>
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
            Assert.InRange(life.When(Step.Level, "2").Played.TotalMinutes, 1, 3);
            Assert.InRange(life.When(Step.Job, "2").Played.TotalMinutes, 4, 6);
            Assert.InRange(life.When(Step.Level, "3").Played.TotalMinutes, 5, 8);
            Assert.InRange(life.All(Step.Story).First().At.Played.TotalMinutes, 5, 9);
            Assert.InRange(life.When(Step.Job, "3").Played.TotalMinutes, 6, 10);
            Assert.InRange(life.SentAway!.Value.Played.TotalMinutes, 6, 10);
        }
    }

    [Fact]
    public void The_fourth_job_comes_within_an_hour_of_play_and_the_eighth_within_a_week()
    {
        Assert.All([lives.NeverLeaving, .. Finishers], life => Assert.InRange(life.When(Step.Job, "4").Played.TotalMinutes, 10, 60));
        Assert.All(Finishers, life => Assert.InRange(life.When(Step.Job, "8").Day, 2, 7));
    }

    [Fact]
    public void The_last_job_and_rungs_take_four_to_eight_weeks_and_at_most_twice_as_long_without_videos()
    {
        foreach (var (step, id) in lives.WithVideos.Summits)
        {
            var days = lives.WithVideos.When(step, id).Day;
            Assert.InRange(days, 4 * 7, 8 * 7);
            Assert.InRange(lives.WithoutVideos.When(step, id).Day, days, 2 * days);
        }
    }

    [Fact]
    public void Every_visit_buys_a_skill_a_rung_or_a_job_and_the_goals_keep_coming()
    {
        Assert.All(Finishers, life => Assert.DoesNotContain(life.Visits, visit => visit.Purchases == 0));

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

    /// <summary>The simulated players. They run in parallel, and once for all tests.</summary>
    public sealed class Lives
    {
        private readonly Task<Diary> _withVideos = Begin(new(MaxDays: 8 * 7, WatchesVideos: true));
        private readonly Task<Diary> _withoutVideos = Begin(new(MaxDays: 16 * 7));
        private readonly Task<Diary> _neglecting = Begin(new(MaxDays: 14, CaresForStats: false));
        private readonly Task<Diary> _neverLeaving = Begin(new(MaxDays: 0.25, EverLeaves: false));

        internal Diary WithVideos => _withVideos.Result;
        internal Diary WithoutVideos => _withoutVideos.Result;
        internal Diary Neglecting => _neglecting.Result;
        internal Diary NeverLeaving => _neverLeaving.Result;

        private static Task<Diary> Begin(Habits habits) =>
            Task.Factory.StartNew(() => SimulatedPlayer.Play(habits), default, TaskCreationOptions.LongRunning, TaskScheduler.Default);
    }
}

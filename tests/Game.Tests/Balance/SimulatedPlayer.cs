using Game.Screens.Main.LevelUp;

namespace Game.Tests.Balance;

/// <summary>The behaviour of a simulated player. None of them buys anything for real money.</summary>
/// <param name="Name">What tells the player from the others, such as "without videos".</param>
internal sealed record Habits(string Name, double MaxDays)
{
    public bool WatchesVideos { get; init; }

    public bool CaresForStats { get; init; } = true;

    public bool EverLeaves { get; init; } = true;

    /// <summary>False for a player who learns only the skills of the newest job.</summary>
    public bool LearnsOldSkills { get; init; } = true;

    /// <summary>The ladder on which the player buys nothing after the opening.</summary>
    public RespectBoosterType IgnoredLadder { get; init; } = RespectBoosterType.none;

    /// <summary>The risk of all investments, or None for a player who never invests.</summary>
    public InvestRiskRate Risk { get; init; } = InvestRiskRate.Mid;

    /// <summary>True for a player who stakes nothing but knowledge.</summary>
    public bool StakesOnlyKnowledge { get; init; }
}

/// <summary>
/// Plays the shipped game in four visits of ten minutes a day, sensibly but not perfectly, until every job, rung and level is reached.
/// It calls the services directly: no window is opened, and each frame lasts a whole income cycle.
/// </summary>
internal sealed partial class SimulatedPlayer
{
    private const double CycleSeconds = 5;
    private const double PostSeconds = 10;
    private const double StorySeconds = 20;

    private static readonly TimeSpan VisitLength = TimeSpan.FromMinutes(10);
    private static readonly double[] HoursBetweenVisits = [4, 5, 4.5, 10.5];

    private readonly TestGame _game;
    private readonly Habits _habits;
    private readonly int _seed;
    private readonly Diary _diary;
    private readonly DateTime _start;
    private TimeSpan _played;

    private SimulatedPlayer(TestGame game, Habits habits, int seed)
    {
        _game = game;
        _habits = habits;
        _seed = seed;
        _diary = new(habits.Name);
        _start = Clock.UtcNow;
    }

    [Inject] private ResourceService Tables { get; set; } = null!;
    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;
    [Inject] private IGameEventsService Events { get; set; } = null!;
    [Inject] private RecordedWindows Windows { get; set; } = null!;
    [Inject] private IPlayerService Player { get; set; } = null!;
    [Inject] private IMoneyService Purse { get; set; } = null!;
    [Inject] private IBoosterService Boosters { get; set; } = null!;
    [Inject] private IJobsService Jobs { get; set; } = null!;

    private ICurrency Money => Purse.Money;
    private ICurrency Crystals => Purse.PremiumMoney;
    private Moment Now => new(Clock.UtcNow - _start, _played, Money.LifeTime.CurrentValue);
    private bool HasEverything =>
        Jobs.GetNextJob() is null && CheapestItem() is null && Player.Level.CurrentValue == Tables.LevelsPrototype.Data.Count;

    /// <summary>The income without the temporary multipliers of videos, drones and stories.</summary>
    private double UsualIncomePerHour => Jobs.TotalIncome.CurrentValue * Const.Values.CYCLES_PER_HOUR * Player.HappinessStat.GetEfficiency()
        * Boosters.GetBoostersByType(BoosterType.MoneyIncomeMult).Where(booster => !booster.HasExpiration)
            .Aggregate(1.0, (product, booster) => product * booster.Value);

    public static Diary Play(Habits habits, TestSetup? setup = null, int seed = 1)
    {
        using var game = TestGame.Playing((setup ?? new TestSetup()).WithRecordedWindows());
        return new SimulatedPlayer(game, habits, seed).Live();
    }

    private Diary Live()
    {
        PrepareGame();
        FollowFirstTutorial();
        for (var visit = 0; Now.Day < _habits.MaxDays; visit++)
        {
            var absence = TimeSpan.FromHours(HoursBetweenVisits[visit % HoursBetweenVisits.Length]) - VisitLength;
            Visit(until: (visit + 1) * VisitLength, absence);
            if (HasEverything) break;
            if (_habits.EverLeaves) Leave(absence);
        }

        RecordWhatWasMissed();
        return _diary;
    }

    private void RecordWhatWasMissed()
    {
        (Step, string)[] everything =
        [
            .. Tables.JobsPrototype.Data.Keys.Select(id => (Step.Job, id)),
            .. TestGame.Ladders.SelectMany(ladder => Shop.GetPrototypes(ladder).Skip(1)).Select(item => (Step.Rung, item.ID)),
            .. Tables.LevelsPrototype.Data.Values.Skip(1).Select(row => (Step.Level, $"{row.Level}")),
            .. Tables.StoriesPrototype.Data.Keys.Select(id => (Step.Story, id)),
        ];
        _diary.Missed.AddRange(everything.Except(_diary.Entries.Select(entry => (entry.Step, entry.Id))));
        _diary.Summits.Add((Step.Job, Tables.JobsPrototype.Data.Keys.Last()));
        _diary.Summits.AddRange(TestGame.Ladders.Select(ladder => (Step.Rung, Shop.GetPrototypes(ladder)[^1].ID)));
    }

    private void PrepareGame()
    {
        _game.Get<DiContainer>().Inject(this);

        // Seeded after start-up, so that the result does not depend on how many random numbers start-up uses.
        Rng.Seed(_seed);
        Time.Scale = (float)(CycleSeconds / Time.MaxDeltaTime) + 0.01f;

        // Disabled, because the game would save in every other frame, which takes longer than everything else.
        Events.Invoke(GameEventType.disableTutorialSave, removeAfterInvoke: false);
        Money.Added.Subscribe(amount => _learningMoney += amount * LearningShare);
        _game.Achievements.AchievementUnlocked.Subscribe(id => Note(Step.Follower, id));

        // Drones appear only after the main screen was shown twice.
        foreach (var window in new[] { ViewType.MainMenuWindowView, ViewType.WelcomeBack, ViewType.MainMenuWindowView })
            Windows.Show(window);
    }

    private void Visit(TimeSpan until, TimeSpan absence)
    {
        _purchasesInVisit = 0;
        DoubleWelcomePay();
        var hasPacked = false;
        while (_played < until)
        {
            TakeLevels();
            DoTask();
            DoGoals();
            AnswerStory();
            PlayWithDrone();
            SpendCrystals();
            SpendMoney();
            Invest();
            if (!hasPacked && until - _played <= TimeSpan.FromSeconds(90))
            {
                hasPacked = true;
                WatchVideos();
                CareForStats(absence);
            }
            Wait(seconds: Now.Day < 1 ? 10 : 30);
        }
        TakeLevels();
        var running = Goals.Quests.Count(goal => goal.State.Value == QuestState.InProgress);
        _diary.Visits.Add(new(Now, _purchasesInVisit, _diary.GoalsClaimed, running));
    }

    private void Leave(TimeSpan absence)
    {
        _game.StayAway(absence);
        Wait(CycleSeconds);
    }

    private void Wait(double seconds)
    {
        for (; seconds > 0; seconds -= CycleSeconds)
        {
            _game.World.Step(CycleSeconds);
            _played += TimeSpan.FromSeconds(CycleSeconds);
        }
    }

    private void TakeLevels()
    {
        // Each level's popup queues that of the next.
        for (var i = 0; i < Windows.Popups.Count; i++)
        {
            if (Windows.Popups[i] is not LevelUpWindowView.Data popup) continue;
            popup.OnShow!();
            Note(Step.Level, $"{Player.Level.CurrentValue}");
            Wait(CycleSeconds);
        }
        Windows.Popups.Clear();
    }

    private void Note(Step step, string id, TimeSpan wantedFor = default) => _diary.Entries.Add(new(
        step, id, Now, wantedFor, UsualIncomePerHour, Player.Knowledge.Value, Player.Respect.Value));
}

/*
 * Keeps the list of investment goals filled and pays them out. RefreshQuests drops old goals,
 * draws a row for each listed kind that has none, and then bumps Version; claiming a goal ends in
 * such a refresh, and so does reaching the refresh level. TryClaim is the way to collect a goal,
 * because it alone weighs the success flag and publishes to Claimed.
 */
namespace Game.Progression.InvestGoals;

/// <summary>Draws one goal of each kind from the rows of the player's level. The shipped game neither binds it nor has such rows.</summary>
public sealed class InvestGoalService : QuestService, IInvestGoalService
{
    private const int LevelOfRefresh = 3;

    /// <summary>
    /// The order here is also the order in which RefreshQuests keeps the goals.
    /// </summary>
    private static readonly string[] Types = [nameof(InvestMoneyGoal), nameof(InvestRespectGoal), nameof(InvestKnowledgeGoal)];

    private readonly ResourceService _resources;
    private readonly Subject<bool> _claimed = new();
    [Persistent] private int _currentGoalTab;

    public InvestGoalService(ResourceService resources, IQuestFactory factory) : base(resources, factory)
    {
        _resources = resources;
        KnowledgeAndLevel.Value = true;
    }

    public int CurrentGoalTab { get => _currentGoalTab; set => _currentGoalTab = value; }

    public Observable<bool> Claimed => _claimed;

    public Subject<QuestState> SpedUp { get; } = new();

    public bool NextQuestAutoSucceeds { get; set; }

    public bool Enabled => Player.Level.CurrentValue >= _resources.Get(Const.Settings.InvestGoals.LevelRequired);

    protected override CollectionRepository<QuestPrototype> QuestPrototypes => _resources.InvestGoalPrototype;

    public override async Task OnGameLoaded()
    {
        await base.OnGameLoaded();
        Player.LevelGained.Where(level => level == LevelOfRefresh).Subscribe(_ => RefreshQuests(QuestResetType.Ad));
    }

    public bool AnyHasState(QuestState state) => Quests.Any(goal => goal.State.Value == state);

    public bool HasChanceOfFail(OxaStatType stat) =>
        stat == OxaStatType.Money && _resources.Get(Const.Settings.InvestGoals.AllowFailingMoneyInvestments);

    public bool TryClaim(InvestGoal goal)
    {
        // The success flag counts only where failure is possible. The check uses the stat that the
        // goal pays, not the one that was staked, so an unsuccessful goal that pays knowledge is
        // still paid.
        var isPaid = goal.State.Value == QuestState.Completed && (goal.IsSuccessful || !HasChanceOfFail(goal.GetOxaStatType()));
        if (isPaid)
        {
            foreach (var reward in goal.PersistentRewards) Log.Guard(() => reward.Apply(RewardSource.Invest, 1), reward);
            goal.OnRewardClaimed();
            _claimed.OnNext(goal.IsSuccessful);
        }
        else if (goal.State.Value == QuestState.Completed)
        {
            // A completed goal that was not paid becomes Failed before the refresh below looks at
            // the list. A goal in another state is left as it is.
            goal.Fail();
        }

        RefreshQuests(QuestResetType.Simple);
        return isPaid;
    }

    public override void Claim(QuestBase quest, float multiplier = 1)
    {
        Log.Error(" Don't Call this!!!");
        base.Claim(quest, multiplier);
    }

    public override void RefreshQuests(QuestResetType type)
    {
        RemoveOldQuests(type);
        // The filter runs lazily, so each kind is checked against Quests just before its own draw.
        foreach (var kind in Types.Where(kind => Quests.All(goal => goal.Prototype.QuestType != kind))) Add(Draw(kind));
        // Rebuilds the list with the first goal of each kind; OfType drops the nulls of kinds for
        // which nothing was drawn.
        Keep([.. Types.Select(kind => Quests.FirstOrDefault(goal => goal.Prototype.QuestType == kind)).OfType<QuestBase>()]);
        Version.Value++;
    }

    public override Task Reset()
    {
        Keep([]);
        return base.Reset();
    }

    protected override void SubscribeGameEvents() =>
        GameEvents.Subscribe(GameEventType.setMoneyInvestGoalSuccessToWin, () => NextQuestAutoSucceeds = true);

    private QuestPrototype? Draw(string kind)
    {
        // Below the required level nothing is drawn, and no missing row is logged.
        if (!Enabled) return null;

        var rows = RowsOfLevel().FindAll(row => row.QuestType == kind);
        if (rows.Count == 0) Log.Error($"No {kind} quests found for {Player.Level.CurrentValue} level");
        return Draw(rows);
    }
}

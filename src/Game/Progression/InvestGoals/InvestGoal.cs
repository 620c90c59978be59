/*
 * Turns a stake of one balance into a timed quest whose rewards are computed from a share of that
 * balance. Init builds a payout from the current balance; starting the quest stores the balance
 * behind that payout, and the save carries it. Loading restores the stored values and builds the
 * rewards again, so a running goal still pays by the balance it started with. The service reads
 * the rewards and the success flag when the goal is claimed.
 */
namespace Game.Progression.InvestGoals;

/// <summary>How much of the balance is staked.</summary>
public enum InvestGoalStartFraction { Low, Mid, Max, None }

/// <summary>A goal that stakes a part of one balance, and pays more of it back when its time is over. A stake of money can fail.</summary>
public abstract class InvestGoal(OxaStatType stake) : TimerQuest
{
    private const double Tolerance = 0.01;

    private List<PersistentRewardBase> _persistentRewards = [];
    private InvestGoalStartFraction _selectedFraction = InvestGoalStartFraction.None;
    private double _fractionInvested = 1;

    /// <summary>The balance from which the payout of a started goal is computed.</summary>
    private double _savedBalance;

    /// <summary>The balance from which the present payout was computed.</summary>
    private double _payoutBalance;

    public IReadOnlyList<PersistentRewardBase> PersistentRewards => _persistentRewards;

    public bool IsSuccessful { get; private set; } = true;

    /// <summary>What is staked.</summary>
    public OxaStatType RewardType => stake;

    [Inject] private IRewardService Rewards { get; set; } = null!;
    [Inject] private IInvestGoalService Goals { get; set; } = null!;

    /// <summary>
    /// The highest threshold is tested first, since a fraction that reaches it would pass the lower
    /// test too.
    /// </summary>
    private double MoneyFactor => Resources.Get(
        IsAtLeast(Const.Settings.InvestGoals.MaxInvestFraction) ? Const.Settings.InvestGoals.MoneyRewardMaxInvestMult
        : IsAtLeast(Const.Settings.InvestGoals.MidInvestFraction) ? Const.Settings.InvestGoals.MoneyRewardMidInvestMult
        : Const.Settings.InvestGoals.MoneyRewardLowInvestMult);

    /// <summary>What the goal pays.</summary>
    public OxaStatType GetOxaStatType() => _persistentRewards is [var first, ..] ? first.OxaStat : OxaStatType.Other;

    public override void Init(QuestPrototype prototype, IQuestTriggerFactory triggers)
    {
        base.Init(prototype, triggers);
        BuildRewards();
    }

    public void Fail() => State.Value = QuestState.Failed;

    public override void Reset()
    {
        base.Reset();
        _savedBalance = 0;
    }

    protected abstract double GetBalance();

    protected override void OnQuestStartInternal()
    {
        base.OnQuestStartInternal();
        // Takes the balance behind the payout already built instead of a fresh reading, so a
        // rebuild after loading rests on the same number.
        _savedBalance = _payoutBalance;
    }

    protected override QuestSave CreateSave() => new InvestGoalSave((TimerQuestSave)base.CreateSave())
    {
        Multiplier = _fractionInvested,
        SavedBalance = _savedBalance,
        Successful = IsSuccessful,
        SelectedFractionEnum = _selectedFraction,
    };

    protected override void LoadInternal(QuestSave save)
    {
        base.LoadInternal(save);
        if (save is not InvestGoalSave goal) return;

        _fractionInvested = goal.Multiplier;
        _savedBalance = goal.SavedBalance;
        IsSuccessful = goal.Successful;
        _selectedFraction = goal.SelectedFractionEnum;
        // Must follow the assignments above, because the fraction and the saved balance feed the
        // computation.
        BuildRewards();
    }

    private void BuildRewards()
    {
        // Load sets State before it calls LoadInternal, so the restored state decides here: a
        // running or completed goal uses its saved balance, while the others read the present one.
        _payoutBalance = State.Value is QuestState.InProgress or QuestState.Completed ? _savedBalance : GetBalance();
        var share = _payoutBalance * Resources.Get(Const.Settings.InvestGoals.MaxBalanceFracton) * _fractionInvested;
        var minimum = _fractionInvested * 10 + 1;
        var canFail = Prototype.QuestType == nameof(InvestMoneyGoal) && Goals.HasChanceOfFail(OxaStatType.Money);
        // The minimum wins on small balances: with balance 0 and fraction 1 it gives 1 * 10 + 1 =
        // 11, and with fraction 0.25 the 3.5 rounds up to 4. The money factor comes after the
        // rounding, so the result need not be whole.
        var amount = Math.Ceiling(Math.Max(minimum, share)) * (canFail ? MoneyFactor : 1);
        _persistentRewards =
        [
            .. GetRewards()
                .Select(row => Rewards.CreateReward(row.Type, new PersistentRewardData(amount, row.Value.ConvertTo().Double())))
                .OfType<PersistentRewardBase>(),
        ];
    }

    /// <summary>
    /// The tolerance admits a fraction just short of its threshold: 0.495 passes for 0.5, since
    /// 0.495 &gt;= 0.49.
    /// </summary>
    private bool IsAtLeast(Const.Settings.Key.ForDoubleValue fraction) => _fractionInvested >= Resources.Get(fraction) - Tolerance;

    /// <summary>A saved investment goal.</summary>
    public sealed record InvestGoalSave : TimerQuestSave
    {
        public InvestGoalSave() { }

        internal InvestGoalSave(TimerQuestSave timer) : base(timer) { }

        public double Multiplier { get; init; }

        public double SavedBalance { get; init; }

        public bool Successful { get; init; }

        public InvestGoalStartFraction SelectedFractionEnum { get; init; }
    }
}

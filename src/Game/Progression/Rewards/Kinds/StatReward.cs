namespace Game.Progression.Rewards.Kinds;

/// <summary>The base of the kinds that change one quantity of the player.</summary>
public abstract class StatReward(OxaStatType stat) : IOxaReward
{
    public virtual OxaStatType OxaStat => stat;

    public virtual IRewardInfo? Info { get; protected set; }

    [Inject] protected IPlayerService Player { get; set; } = null!;

    [Inject] protected IMoneyService Money { get; set; } = null!;

    /// <summary>The stat of a kind that changes health or happiness.</summary>
    protected PlayerStat Gauge => stat == OxaStatType.Health ? Player.HealthStat : Player.HappinessStat;

    /// <summary>The currency of a kind that pays money or cryptals.</summary>
    protected ICurrency Currency => stat == OxaStatType.Cryptals ? Money.PremiumMoney : Money.Money;

    public abstract void Initialize(object? value);

    public abstract void Apply(RewardSource source, float multiplier);

    public abstract string GetShortDescription();

    /// <summary>Never below zero, which a save would not be trusted with.</summary>
    protected static void TakeAway(ReactiveProperty<double> held, double amount) => held.Value = Math.Max(0, held.Value - amount);

    protected void Show(string name, double value) => Info = new RewardInfoBase(name, stat.RewardIcon(), value, stat);

    /// <summary>Adds to the currency, or spends a negative amount.</summary>
    protected void Pay(double amount)
    {
        if (amount < 0) Currency.Spend(-amount);
        else Currency.Add(amount);
    }

    protected void GiveRespect(double amount, float multiplier)
    {
        Log.Info($"Giving {amount} x {multiplier} {GetType().Name} reward");
        Player.AddRespect((int)(amount * multiplier));
    }
}

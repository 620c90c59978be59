namespace Game.Progression.Rewards.Kinds;

/// <summary>The base of the rewards that change one quantity of the player.</summary>
public abstract class StatReward(OxaStatType stat) : IOxaReward
{
    public virtual OxaStatType OxaStat => stat;

    public virtual IRewardInfo? Info { get; protected set; }

    [Inject] protected IPlayerService Player { get; set; } = null!;

    [Inject] protected IMoneyService Money { get; set; } = null!;

    /// <summary>The stat that a health or happiness reward changes.</summary>
    protected PlayerStat Gauge => stat == OxaStatType.Health ? Player.HealthStat : Player.HappinessStat;

    /// <summary>The currency that a money or cryptals reward pays.</summary>
    protected ICurrency Currency => stat == OxaStatType.Cryptals ? Money.PremiumMoney : Money.Money;

    public abstract void Initialize(object? value);

    public abstract void Apply(RewardSource source, float multiplier);

    public abstract string GetShortDescription();

    /// <summary>Subtracts the amount, but not below 0: a save with a negative value would count as damaged.</summary>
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

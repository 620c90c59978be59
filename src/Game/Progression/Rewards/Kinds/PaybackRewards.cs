namespace Game.Progression.Rewards.Kinds;

/// <summary>The return of a stake. It does not count as earned, neither in lifetime totals nor in tasks.</summary>
public abstract class PersistentRewardBase(OxaStatType stat, string name) : StatReward(stat)
{
    private PersistentRewardData _stake = new(0, 1);

    /// <summary>What is paid back, at least 1.</summary>
    public int ResultingReward
    {
        get
        {
            var amount = Math.Round(_stake.InvestedAmount * _stake.RewardCoefficient * RewardMultiplier);
            return double.IsFinite(amount) ? (int)Math.Clamp(amount, 1, int.MaxValue) : 1;
        }
    }

    protected virtual double RewardMultiplier => 1;

    public override void Initialize(object? value)
    {
        _stake = value as PersistentRewardData ?? new(value.ConvertTo().Double(), 1);
        Info = new InvestGoalRewardInfo(name, OxaStat.RewardIcon(), ResultingReward, _stake.InvestedAmount);
    }

    public override string GetShortDescription() => $"{ResultingReward} {OxaStat.Tag()}";
}

/// <summary>The return of a stake in a currency.</summary>
public abstract class CurrencyPersistentReward(OxaStatType stat, string name) : PersistentRewardBase(stat, name)
{
    public override void Apply(RewardSource source, float multiplier) => Currency.Set(Currency.Value + ResultingReward * multiplier);
}

/// <summary>The return of staked money.</summary>
public sealed class PersistentMoneyReward() : CurrencyPersistentReward(OxaStatType.Money, Texts.MoneyReward.Key);

/// <summary>The return of staked cryptals.</summary>
public sealed class PersistentCryptalsReward() : CurrencyPersistentReward(OxaStatType.Cryptals, Texts.CryptalsReward.Key);

/// <summary>The return of staked respect, multiplied by the active respect boosters.</summary>
public sealed class PersistentRespectReward(IBoosterService boosters) : PersistentRewardBase(OxaStatType.Respect, Texts.RespectReward.Key)
{
    protected override double RewardMultiplier => boosters.BoostValue(BoosterType.RespectMult);

    public override void Apply(RewardSource source, float multiplier) => GiveRespect(ResultingReward, multiplier);
}

/// <summary>The return of staked knowledge.</summary>
public sealed class PersistentKnowledgeReward() : PersistentRewardBase(OxaStatType.Knowledge, Texts.RespectKnowledge.Key)
{
    public override void Apply(RewardSource source, float multiplier) => Player.Knowledge.Value += ResultingReward * multiplier;
}

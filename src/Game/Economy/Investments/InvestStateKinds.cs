namespace Game.Economy.Investments;

/// <summary>An investment of money.</summary>
public sealed class MoneyInvestState(IMoneyService money) : InvestState
{
    public override OxaStatType StatType => OxaStatType.Money;
    protected override string RewardType => nameof(MoneyReward);

    public override double GetCurrentBalance() => money.Money.Value;

    protected override double RoundReward(double amount) => Math.Max(amount, 1);
}

/// <summary>An investment of respect.</summary>
public sealed class RespectInvestState(IPlayerService player) : InvestState
{
    public override OxaStatType StatType => OxaStatType.Respect;
    protected override string RewardType => nameof(RespectReward);

    public override double GetCurrentBalance() => player.Respect.Value;
}

/// <summary>An investment of knowledge.</summary>
public sealed class KnowledgeInvestState(IPlayerService player) : InvestState
{
    public override OxaStatType StatType => OxaStatType.Knowledge;
    protected override string RewardType => nameof(KnowledgeReward);

    public override double GetCurrentBalance() => player.Knowledge.Value;
}

/*
 * Ties each kind of stake to the live balance that the base class reads through GetBalance when it
 * computes a payout for a goal that is not running or completed. Class names serve as the quest
 * types of the rows, so renaming a class must go together with the table.
 */
namespace Game.Progression.InvestGoals;

/// <summary>Stakes money, which can fail.</summary>
public sealed class InvestMoneyGoal(IMoneyService money) : InvestGoal(OxaStatType.Money)
{
    protected override double GetBalance() => money.Money.Value;
}

/// <summary>Stakes cryptals.</summary>
public sealed class InvestCryptalsGoal(IMoneyService money) : InvestGoal(OxaStatType.Cryptals)
{
    protected override double GetBalance() => money.PremiumMoney.Value;
}

/// <summary>Stakes respect.</summary>
public sealed class InvestRespectGoal(IPlayerService player) : InvestGoal(OxaStatType.Respect)
{
    protected override double GetBalance() => player.Respect.Value;
}

/// <summary>Stakes knowledge.</summary>
public sealed class InvestKnowledgeGoal(IPlayerService player) : InvestGoal(OxaStatType.Knowledge)
{
    protected override double GetBalance() => player.Knowledge.Value;
}

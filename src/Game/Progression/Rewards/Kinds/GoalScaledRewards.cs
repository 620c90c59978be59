namespace Game.Progression.Rewards.Kinds;

/// <summary>A reward that is a share of its task's goal. <see cref="IReward.Info"/> is null before <see cref="SetReward"/>.</summary>
public abstract class RandomReward(OxaStatType stat, string name) : StatReward(stat)
{
    protected float Coefficient { get; set; }

    protected float Value { get; private set; } = -1;

    /// <summary>The amount as the player sees it.</summary>
    protected virtual double Shown => Value;

    public override void Initialize(object? value) => Coefficient = (float)value.ConvertTo().Double();

    public void SetReward(float questGoal)
    {
        Value = CalculateAmount(questGoal);
        Show(name, Shown);
    }

    public override string GetShortDescription() => $"{(float)Shown} {OxaStat.Tag()}";

    protected virtual float CalculateAmount(float goal) => MathF.Round(Coefficient * goal);
}

/// <summary>Money in proportion to the goal.</summary>
public sealed class MoneyRewardCoeff() : RandomReward(OxaStatType.Money, Texts.MoneyCoeffReward.Key)
{
    public override void Apply(RewardSource source, float multiplier) => Pay(Value * multiplier);
}

/// <summary>Cryptals in proportion to the goal.</summary>
public sealed class CryptalsRewardCoeff() : RandomReward(OxaStatType.Cryptals, Texts.CryptalsCoeffReward.Key)
{
    public override void Apply(RewardSource source, float multiplier) => Pay(Value * multiplier);
}

/// <summary>Knowledge in proportion to the goal, at least 1.</summary>
public sealed class KnowledgeRewardCoeff() : RandomReward(OxaStatType.Knowledge, Texts.KnowledgeCoeffReward.Key)
{
    protected override double Shown => Math.Max(1, Value);

    public override void Apply(RewardSource source, float multiplier) => Player.AddKnowledge(MathF.Truncate((float)Shown * multiplier));
}

/// <summary>Respect in proportion to the goal.</summary>
public sealed class RespectRewardCoeff() : RandomReward(OxaStatType.Respect, Texts.RespectCoeffReward.Key)
{
    public override void Apply(RewardSource source, float multiplier) => GiveRespect(Value, multiplier);
}

/// <summary>A share of the respect that the item of a shopping task brings; that respect is its goal.</summary>
public sealed class RespectBoosterRewardCoeff() : RandomReward(OxaStatType.Respect, Texts.RespectBoosterReward.Key)
{
    public override void Apply(RewardSource source, float multiplier) => GiveRespect(Value, multiplier);
}

/// <summary>Health or happiness in proportion to the goal, shown as a part of the maximum.</summary>
public abstract class GaugeRewardCoeff(OxaStatType stat, string name) : RandomReward(stat, name)
{
    private const float MinPercent = 0.011f;

    protected override double Shown => Math.Max(Value / Gauge.GetMaxValue() * 100, MinPercent);

    public override void Apply(RewardSource source, float multiplier) => Gauge.Add(MathF.Round(Value * multiplier));

    public override string GetShortDescription() => $"{Shown}% {OxaStat.Tag()}";
}

/// <summary>Health in proportion to the goal.</summary>
public sealed class HealthRewardCoeff() : GaugeRewardCoeff(OxaStatType.Health, Texts.HealthCoeffReward.Key);

/// <summary>Happiness in proportion to the goal.</summary>
public sealed class HappinessRewardCoeff() : GaugeRewardCoeff(OxaStatType.Happiness, Texts.HappinessCoeffReward.Key);

/// <summary>The income of some minutes, whatever the goal.</summary>
public sealed class MoneyTimeFractionReward(IMoneyGeneratorService income) : RandomReward(OxaStatType.Money, Texts.MoneyBalanceReward.Key)
{
    public override void Initialize(object? value) =>
        Coefficient = (float)Array.ConvertAll(TableValue.Text(value).Split(','), TableValue.Real)[0];

    public override void Apply(RewardSource source, float multiplier) => Pay(Value * multiplier);

    protected override float CalculateAmount(float goal) => (float)income.IncomePerMinute.CurrentValue * Coefficient;
}

namespace Game.Progression.Rewards.Kinds;

/// <summary>An amount of money; a negative one is spent.</summary>
public sealed class MoneyReward() : StatReward(OxaStatType.Money)
{
    private double _amount;

    public override void Initialize(object? value)
    {
        _amount = TableValue.Whole(value);
        Show(Texts.MoneyReward.Key, _amount);
    }

    public override void Apply(RewardSource source, float multiplier) => Pay(_amount * multiplier);

    public override string GetShortDescription() => $"{_amount} {OxaStat.Tag()}";
}

/// <summary>An amount of cryptals; a negative one is spent.</summary>
public sealed class CryptalsReward() : StatReward(OxaStatType.Cryptals)
{
    private double _amount;

    public override void Initialize(object? value)
    {
        _amount = TableValue.Real(value);
        Show(Texts.CryptalsReward.Key, _amount);
    }

    public override void Apply(RewardSource source, float multiplier) => Pay(_amount * multiplier);

    public override string GetShortDescription() => $"+{_amount} {OxaStat.Tag()}";
}

/// <summary>An amount of respect, multiplied by the respect boosters active at its creation; a negative one is taken away.</summary>
public sealed class RespectReward(IBoosterService boosters) : StatReward(OxaStatType.Respect)
{
    private double _amount;

    public override void Initialize(object? value)
    {
        var text = TableValue.Text(value ?? 0).Replace(',', '.');
        _amount = TableValue.OrLog(() => TableValue.Real(text), 1, $"Failed to convert: {text} to Double");
        _amount *= boosters.BoostValue(BoosterType.RespectMult);
        Show(Texts.RespectReward.Key, Math.Truncate(_amount));
    }

    public override void Apply(RewardSource source, float multiplier)
    {
        var amount = (int)(_amount * multiplier);
        if (amount > 0) Player.AddRespect(amount);
        else TakeAway(Player.Respect, -amount);
    }

    public override string GetShortDescription() => $"+{_amount} {OxaStat.Tag()}";
}

/// <summary>An amount of knowledge; a negative one is taken away.</summary>
public sealed class KnowledgeReward() : StatReward(OxaStatType.Knowledge)
{
    private double _amount;

    public override void Initialize(object? value)
    {
        _amount = TableValue.Whole(value);
        Show(Texts.KnowladgeReward.Key, _amount);
    }

    public override void Apply(RewardSource source, float multiplier)
    {
        if (_amount > 0) Player.AddKnowledge(_amount * multiplier);
        else TakeAway(Player.Knowledge, -_amount * multiplier);
    }

    public override string GetShortDescription() => $"+{_amount} {OxaStat.Tag()}";
}

/// <summary>Points of health or happiness, shown as a part of the maximum.</summary>
public abstract class GaugePointsReward(OxaStatType stat, string name) : StatReward(stat)
{
    private int _amount;

    private double Percent => _amount / Gauge.GetMaxValue() * 100;

    public override void Initialize(object? value)
    {
        _amount = value.ConvertTo().Int();
        Show(name, Percent);
    }

    public override void Apply(RewardSource source, float multiplier) => Gauge.Add(_amount * multiplier);

    public override string GetShortDescription() => $"+{Math.Round(Percent)}% {OxaStat.Tag()}";
}

/// <summary>Points of health.</summary>
public sealed class HealthReward() : GaugePointsReward(OxaStatType.Health, Texts.HealthReward.Key);

/// <summary>Points of happiness.</summary>
public sealed class HappinessReward() : GaugePointsReward(OxaStatType.Happiness, Texts.HappinessReward.Key);

/// <summary>A part of the maximum of health or happiness at the moment of payment; a negative one is taken away.</summary>
public abstract class GaugeFractionReward(OxaStatType stat, string name, double fallback, string error) : StatReward(stat)
{
    private double _fraction;

    public override void Initialize(object? value)
    {
        _fraction = TableValue.OrLog(value.ConvertTo().Double, fallback, error.F(TableValue.Text(value)));
        Show(name, _fraction * 100);
    }

    public override void Apply(RewardSource source, float multiplier)
    {
        var amount = Gauge.GetMaxValue() * _fraction;
        if (amount > 0) Gauge.Add(amount * multiplier);
        else Gauge.Subtract(-amount * multiplier);
    }

    public override string GetShortDescription() => $"+{MathF.Round((float)_fraction * 100)}% {OxaStat.Tag()}";
}

/// <summary>A part of the highest health.</summary>
public sealed class HealthFractionReward()
    : GaugeFractionReward(OxaStatType.Health, Texts.HealthBalanceReward.Key, fallback: 1, "Couldn't Parse {0} to Double");

/// <summary>A part of the highest happiness.</summary>
public sealed class HappinessFractionReward()
    : GaugeFractionReward(OxaStatType.Happiness, Texts.HappinessBalanceReward.Key, fallback: 0, "Couldn't convert {0} to double");

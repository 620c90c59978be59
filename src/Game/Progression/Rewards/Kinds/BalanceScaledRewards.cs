using Newtonsoft.Json;

namespace Game.Progression.Rewards.Kinds;

/// <summary>An amount drawn once around a share of what the player owns. The player sees only its range.</summary>
public abstract class SpreadedRewardBase(OxaStatType stat, string icon) : StatReward(stat)
{
    private double _min;
    private double _max;

    public override IRewardInfo Info
    {
        get
        {
            var (from, to) = (_min.ToShortOxaString(), _max.ToShortOxaString());
            return new RewardInfoBase(from == to ? from : $"{from}-{to}", icon, 0);
        }
    }

    protected double Amount { get; private set; }

    protected abstract double Balance { get; }

    protected virtual bool RoundToInteger => true;

    public override void Initialize(object? value)
    {
        var data = JsonConvert.DeserializeObject<SpreadData>(TableValue.Text(value))
            ?? throw new ArgumentException($"{GetType().Name} needs BalancePercent, Spread and Minimum");
        var middle = Math.Max(Balance * data.BalancePercent / 100, data.Minimum);
        var deviation = middle * data.Spread / 100;
        (_min, _max) = (middle - deviation, middle + deviation);
        var drawn = middle + (2 * Rng.Value - 1) * deviation;
        Amount = Math.Max(drawn, data.Minimum);
        if (!RoundToInteger) return;

        Amount = Math.Ceiling(Math.Max(Math.Max(1, Math.Round(drawn)), data.Minimum));
        _min = Math.Round(Math.Max(1, _min));
        _max = Math.Max(Math.Round(_max), _min + 1);
    }

    public override string GetShortDescription() => $"{Amount} {OxaStat.Tag()}";
}

/// <summary>About a share of the player's money.</summary>
public sealed class MoneyRewardSpreaded() : SpreadedRewardBase(OxaStatType.Money, Const.SpriteServiceIcon.GOLD_ICON.Name)
{
    protected override double Balance => Currency.Value;

    protected override bool RoundToInteger => false;

    public override void Apply(RewardSource source, float multiplier) => Pay(Amount * multiplier);
}

/// <summary>About a share of the player's cryptals.</summary>
public sealed class CryptalsRewardSpreaded() : SpreadedRewardBase(OxaStatType.Cryptals, "BoostGemsIcons")
{
    protected override double Balance => Currency.Value;

    public override void Apply(RewardSource source, float multiplier) => Pay(Amount * multiplier);
}

/// <summary>About a share of the player's respect.</summary>
public sealed class RespectRewardSpreaded() : SpreadedRewardBase(OxaStatType.Respect, "Respect02Icons")
{
    protected override double Balance => Player.Respect.Value;

    public override void Apply(RewardSource source, float multiplier) => GiveRespect(Amount, multiplier);
}

/// <summary>About a share of the player's knowledge.</summary>
public sealed class KnowledgeRewardSpreaded() : SpreadedRewardBase(OxaStatType.Knowledge, Const.SpriteServiceIcon.EXPERIENCE_ICON.Name)
{
    protected override double Balance => Player.Knowledge.Value;

    public override void Apply(RewardSource source, float multiplier) => Player.AddKnowledge(Math.Truncate(Amount * multiplier));
}

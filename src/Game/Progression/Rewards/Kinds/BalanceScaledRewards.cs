using Newtonsoft.Json;

namespace Game.Progression.Rewards.Kinds;

/// <summary>An amount drawn around a share of what the player owns. The player sees only its range.</summary>
public abstract class SpreadedRewardBase(OxaStatType stat, string icon) : StatReward(stat)
{
    private SpreadData _data = new(0, 0, 0);
    private (double Min, double Max) _range;
    private IRewardInfo? _info;

    public override IRewardInfo Info => _info ??= Describe();

    /// <summary>The drawn amount.</summary>
    public double Amount { get; private set; }

    protected abstract double Balance { get; }

    protected virtual bool RoundToInteger => true;

    public override void Initialize(object? value)
    {
        _data = JsonConvert.DeserializeObject<SpreadData>(TableValue.Text(value))
            ?? throw new ArgumentException($"{GetType().Name} needs BalancePercent, Spread and Minimum");
        Draw();
    }

    /// <summary>Draws the amount again, based on what the player owns now.</summary>
    public void Draw()
    {
        // Divides first, because a percentage of the highest possible balance would overflow.
        var middle = Math.Max(Balance / 100 * _data.BalancePercent, _data.Minimum);
        var deviation = middle / 100 * _data.Spread;
        var min = middle - deviation;
        var max = middle + deviation;
        var drawn = middle + (2 * Rng.Value - 1) * deviation;
        Amount = Math.Max(drawn, _data.Minimum);
        if (RoundToInteger)
        {
            Amount = Math.Ceiling(Math.Max(Math.Max(1, Math.Round(drawn)), _data.Minimum));
            min = Math.Round(Math.Max(1, min));
            max = Math.Max(Math.Round(max), min + 1);
        }

        if (_range == (min, max)) return;
        _range = (min, max);
        _info = null;
    }

    public override string GetShortDescription() => $"{Amount} {OxaStat.Tag()}";

    private RewardInfoBase Describe()
    {
        var from = _range.Min.ToShortOxaString();
        var to = _range.Max.ToShortOxaString();
        return new RewardInfoBase(from == to ? from : $"{from}-{to}", icon, 0);
    }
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

namespace Game.Progression.Rewards.Kinds;

/// <summary>Permanently raises the minimum of health or happiness by percentage points.</summary>
public abstract class MinPotReward(OxaStatType stat) : IReward
{
    private int _points;

    public IRewardInfo? Info => null;

    [Inject] private IPlayerService Player { get; set; } = null!;

    public void Initialize(object? value) => _points = value.ConvertTo().Int();

    public void Apply(RewardSource source, float multiplier)
    {
        var playerStat = stat == OxaStatType.Health ? Player.HealthStat : Player.HappinessStat;
        playerStat.MinFraction += _points * 0.01f * multiplier;
    }

    public string GetShortDescription() => $"{_points}% {stat.Tag()}";
}

/// <summary>Raises the lowest health.</summary>
public sealed class MinPotHealthReward() : MinPotReward(OxaStatType.Health);

/// <summary>Raises the lowest happiness.</summary>
public sealed class MinPotHappinessReward() : MinPotReward(OxaStatType.Happiness);

/// <summary>Adds a permanent booster whose id is the name of the reward's class.</summary>
/// <param name="toleratesBadValue">Whether a value that is no number is logged and has no effect, instead of throwing.</param>
public abstract class PermanentBoosterReward(BoosterType type, bool toleratesBadValue) : IReward
{
    private double? _factor;

    public virtual IRewardInfo? Info => null;

    protected double Factor => _factor ?? 0;

    protected bool HasFactor => _factor.HasValue;

    [Inject] private IBoosterService Boosters { get; set; } = null!;

    public void Initialize(object? value) =>
        _factor = toleratesBadValue ? TableValue.OrLog<double?>(() => value.ConvertTo().Double(), null) : value.ConvertTo().Double();

    public void Apply(RewardSource source, float multiplier) =>
        Boosters.AddBooster(new BoosterStateBase(GetType().Name, Factor * multiplier, source), type);

    public abstract string GetShortDescription();
}

/// <summary>Multiplies the time for which income goes on while the game is closed.</summary>
public sealed class PremiumPassiveIncomeCapModifierReward() : PermanentBoosterReward(BoosterType.MoneyOfflineMult, toleratesBadValue: true)
{
    public override string GetShortDescription() => $"{Math.Round(Factor)} Cap {OxaStatType.MoneyMult.Tag()}";
}

/// <summary>Multiplies the respect of every <see cref="RespectReward"/>, such as that for shopping, and of returned stakes.</summary>
public sealed class RespectAddedReward() : PermanentBoosterReward(BoosterType.RespectMult, toleratesBadValue: false)
{
    public override string GetShortDescription() => $"{Factor} {OxaStatType.Respect.Tag()}";
}

/// <summary>Multiplies a rate, and can be shown as that factor.</summary>
public abstract class RateReward(BoosterType type, OxaStatType stat, bool toleratesBadValue)
    : PermanentBoosterReward(type, toleratesBadValue), IOxaReward
{
    public OxaStatType OxaStat => stat;

    public override IRewardInfo? Info => HasFactor ? new RewardInfoBase("", "", Factor) : null;

    public override string GetShortDescription() => $"{Math.Round((Factor - 1) * 100)}% {stat.Tag()}";
}

/// <summary>Multiplies how fast health falls.</summary>
public sealed class HealthDeclineRateReward()
    : RateReward(BoosterType.HealthDeclineMult, OxaStatType.HealthDeclineRate, toleratesBadValue: true);

/// <summary>Multiplies how fast happiness falls.</summary>
public sealed class HappinessDeclineRateReward()
    : RateReward(BoosterType.HappinessDeclineMult, OxaStatType.HappinessDeclineRate, toleratesBadValue: true);

/// <summary>Multiplies the income.</summary>
public sealed class MoneyTimeReward() : RateReward(BoosterType.MoneyIncomeMult, OxaStatType.MoneyMult, toleratesBadValue: false)
{
    public override string GetShortDescription() => "+" + base.GetShortDescription();
}

/// <summary>Multiplies the prices of one ladder of the respect shop.</summary>
public abstract class DiscountReward(BoosterType type, SpriteName sprite, bool toleratesBadValue)
    : PermanentBoosterReward(type, toleratesBadValue)
{
    public override string GetShortDescription() => $"-{Math.Round((1 - Factor) * 100)}% {sprite}";
}

/// <summary>Makes clothes cheaper.</summary>
public sealed class AttireCostReward() : DiscountReward(BoosterType.AttireCost, Const.RichSprites.SHIRT, toleratesBadValue: true);

/// <summary>Makes rides cheaper.</summary>
public sealed class RideCostReward() : DiscountReward(BoosterType.RideCost, Const.RichSprites.CAR, toleratesBadValue: true);

/// <summary>Makes houses cheaper.</summary>
public sealed class RealEstateCostReward() : DiscountReward(BoosterType.RealEstateCost, Const.RichSprites.HOME, toleratesBadValue: false);

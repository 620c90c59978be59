using Newtonsoft.Json;

namespace Modules.Offers;

/// <summary>Base class of the offers: keeps the charges and creates the reward.</summary>
public abstract partial class BaseOffer(IRewardService rewards) : IOfferState
{
    private IReward? _reward;

    public IReward Reward => _reward ??= CreateReward();
    public OfferPrototype Prototype { get; private set; } = new();
    public int Charges { get; private set => field = Math.Max(0, value); }

    protected abstract object? RewardValue { get; }

    // The cards call this every second, so the reward object is reused where only its amount can change.
    public void GenerateReward()
    {
        if (_reward is SpreadedRewardBase spread) spread.Draw();
        else if (_reward is not MoneyBoosterReward) _reward = CreateReward();
    }

    public void Initialize(OfferPrototype prototype) => Prototype = prototype;

    public void Reset()
    {
        Charges = Prototype.DailyAmount;
        _reward = null;
    }

    public void SubstractCharge() => Charges--;

    public float GetWeight() => Prototype.Weight * Charges;

    public OfferStateSave GetSave() => new(Prototype.ID, Charges);

    public void Load(OfferStateSave save) => Charges = save.Charges;

    private IReward CreateReward() => rewards.CreateReward(Prototype.RewardType, RewardValue);
}

/// <summary>Pays an amount drawn around a share of what the player owns.</summary>
public sealed class SpreadOffer(IRewardService rewards) : BaseOffer(rewards)
{
    protected override object? RewardValue => Prototype.OfferReward;
}

/// <summary>Multiplies the income for a while. All such offers start or extend the same booster.</summary>
public sealed class MultOffer(IRewardService rewards) : BaseOffer(rewards)
{
    public const string BoosterId = "178945";

    protected override object? RewardValue => GetBooster(Prototype);

    internal static MultData? GetBooster(OfferPrototype offer) =>
        JsonConvert.DeserializeObject<MultOfferData>(TableValue.Text(offer.OfferReward)) is { } data
            ? new MultData(BoosterId, data.Minutes, data.Mult)
            : null;

    private sealed record MultOfferData(int Mult, int Minutes);
}

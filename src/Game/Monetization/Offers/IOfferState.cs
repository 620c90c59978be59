using Game.Monetization;

namespace Modules.Offers;

/// <summary>One offer with the charges that are left of it today.</summary>
public interface IOfferState
{
    IReward Reward { get; }
    OfferPrototype Prototype { get; }
    int Charges { get; }

    void GenerateReward();
    void Initialize(OfferPrototype prototype);
    void Reset();
    void SubstractCharge();
    float GetWeight();
    OfferStateSave GetSave();
    void Load(OfferStateSave save);
}

/// <summary>Creates offers from their class names; throws for an unknown one.</summary>
public interface IOfferStateFactory
{
    IOfferState Create(string className);
}

/// <inheritdoc cref="IOfferStateFactory"/>
public sealed class OfferStateFactory : OXAFactory<IOfferState>, IOfferStateFactory
{
    protected override string GetPackage() => "Modules.Offers";
}

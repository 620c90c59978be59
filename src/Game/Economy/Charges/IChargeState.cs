namespace Game.Economy.Charges;

/// <summary>One rechargeable counter.</summary>
public interface IChargeState
{
    ChargePrototype Prototype { get; }

    /// <summary>Never more than the prototype's maximum.</summary>
    int Charges { get; set; }

    /// <summary>On the game clock; means nothing while the counter is full.</summary>
    DateTime TimeNextCharge { get; set; }

    bool IsAtMaxCharges { get; }
}

namespace Game.Economy.Charges;

/// <summary>One rechargeable counter.</summary>
public interface IChargeState
{
    ChargePrototype Prototype { get; }

    /// <summary>Never more than the prototype's maximum.</summary>
    int Charges { get; set; }

    /// <summary>In game time; has no meaning while all charges are there.</summary>
    DateTime TimeNextCharge { get; set; }

    bool IsAtMaxCharges { get; }
}

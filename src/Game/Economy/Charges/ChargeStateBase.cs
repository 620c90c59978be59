namespace Game.Economy.Charges;

/// <inheritdoc cref="IChargeState"/>
public sealed class ChargeStateBase(ChargePrototype prototype) : IChargeState
{
    public ChargePrototype Prototype => prototype;

    public int Charges
    {
        get;
        set => field = Math.Max(0, Math.Min(value, prototype.MaxCharges));
    } = Math.Min(prototype.StartingValue, prototype.MaxCharges);

    public DateTime TimeNextCharge { get; set; }
    public bool IsAtMaxCharges => Charges == prototype.MaxCharges;

    public void StartClock(DateTime now) => TimeNextCharge = now.AddSeconds(prototype.SecondsToRecharge);

    /// <summary>Gives back one charge at most; tells whether it did.</summary>
    public bool Recharge(DateTime now)
    {
        if (IsAtMaxCharges || TimeNextCharge > now) return false;

        Charges++;
        StartClock(now);
        return true;
    }

    /// <summary>Adds all charges of the span but one, which the moved clock makes due at the next <see cref="Recharge"/>.</summary>
    public void CatchUp(TimeSpan span)
    {
        if (IsAtMaxCharges) return;

        TimeNextCharge = new DateTime(Math.Max(0, TimeNextCharge.Ticks - span.Ticks), TimeNextCharge.Kind);
        if (span.TotalSeconds > prototype.SecondsToRecharge)
            Charges += (int)Math.Min(Math.Round(span.TotalSeconds / prototype.SecondsToRecharge) - 1, prototype.MaxCharges);
    }
}

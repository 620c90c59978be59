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

    /// <summary>Restores one charge if it is due, and returns whether it did.</summary>
    public bool Recharge(DateTime now)
    {
        if (IsAtMaxCharges || TimeNextCharge > now) return false;

        Charges++;
        StartClock(now);
        return true;
    }

    /// <summary>
    /// Restores the charges of a skipped span, except the last one: <see cref="TimeNextCharge"/> also moves by the span, so the next
    /// <see cref="Recharge"/> restores that one.
    /// </summary>
    public void CatchUp(TimeSpan span)
    {
        if (IsAtMaxCharges) return;

        TimeNextCharge = new DateTime(Math.Max(0, TimeNextCharge.Ticks - span.Ticks), TimeNextCharge.Kind);
        if (span.TotalSeconds > prototype.SecondsToRecharge)
            Charges += (int)Math.Min(Math.Round(span.TotalSeconds / prototype.SecondsToRecharge) - 1, prototype.MaxCharges);
    }
}

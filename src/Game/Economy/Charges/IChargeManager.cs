namespace Game.Economy.Charges;

/// <summary>Limits the number of rewarded videos with charges that are restored over time.</summary>
public interface IChargeManager : IService
{
    /// <summary>Set by the first video after a start of the game. The view that announces it clears it.</summary>
    bool ShowFirstAdNotification { get; set; }

    /// <summary>Set by the first ad charge that is restored after a start of the game. The view that announces it clears it.</summary>
    bool AdChargeRestored { get; set; }

    /// <summary>Emits the number of videos of every refill that was bought.</summary>
    Observable<int> ChargesPurchasedWithCryptals { get; }

    /// <summary>The price in cryptals of a refill of videos.</summary>
    int RefillPrice { get; }

    /// <summary>The number of videos in a refill.</summary>
    int RefillAmount { get; }

    /// <summary>Buys a refill of videos for cryptals. Returns false if there are too few.</summary>
    bool TryBuyRefill();

    void UseCharge(string id);
    void RestoreCharge(string id, int amount = 1);
    bool HasCharges(string id);
    int ChargesLeft(string id);

    /// <summary>The time until the next charge is restored.</summary>
    TimeSpan TimeLeft(string id);

    IChargeState? GetStateBy(string id);

    /// <summary>The popup that sells a refill when one would fit, otherwise the one that only explains.</summary>
    ViewType GetPopUpTypeFor(string id);

    /// <summary>Restores the charges that are due after a time skip or an absence.</summary>
    void OnTimeSkipped(TimeSpan span);
}

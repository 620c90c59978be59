namespace Game.Economy.Charges;

/// <summary>Rations rewarded videos with counters that fill up again over time.</summary>
public interface IChargeManager : IService
{
    /// <summary>Raised by the first video of a run; the view that announces it clears it.</summary>
    bool ShowFirstAdNotification { get; set; }

    /// <summary>Raised by the first ad charge that comes back in a run; the view that announces it clears it.</summary>
    bool AdChargeRestored { get; set; }

    /// <summary>Fed by the popup that sells charges.</summary>
    Subject<int> ChargesPurchasedWithCryptals { get; }

    void UseCharge(string id);
    void RestoreCharge(string id, int amount = 1);
    bool HasCharges(string id);
    int ChargesLeft(string id);

    /// <summary>Until the next charge comes back.</summary>
    TimeSpan TimeLeft(string id);

    IChargeState? GetStateBy(string id);

    /// <summary>The popup that sells a refill when one would fit, otherwise the one that only explains.</summary>
    ViewType GetPopUpTypeFor(string id);

    /// <summary>Lets the counters catch up after a skip or an absence.</summary>
    void OnTimeSkipped(TimeSpan span);
}

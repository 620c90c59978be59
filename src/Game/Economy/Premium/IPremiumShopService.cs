namespace Game.Economy.Premium;

/// <summary>Sells premium boosters and remembers which ones the player owns.</summary>
public interface IPremiumShopService : IService, IResetable
{
    /// <summary>Every purchase and every gift.</summary>
    Observable<PremiumBoosterPrototype> BoughtEvent { get; }

    /// <summary>The tab at which the shop opens.</summary>
    PremiumShopWindowViewTab CurrentTab { get; set; }

    bool IsBought(string id);
    bool IsBuyPossible(PremiumBoosterPrototype prototype, double discount = 0);

    /// <summary>Whether the cryptals are enough for anything but the tutorial's cat.</summary>
    bool IsAnyBuyPossible();

    void Buy(PremiumBoosterPrototype prototype);
    void Buy(PremiumBoosterPrototype prototype, double discount);

    /// <summary>Gives the booster to the player without payment.</summary>
    void Grant(PremiumBoosterPrototype prototype);

    /// <summary>The ids of the boosters not yet owned, in table order.</summary>
    List<string> GetAvailableBoosters();
}

namespace Game.Monetization.RespectShop;

/// <summary>Sells houses, rides and attire for money. The items of each type form a ladder and are bought one after the other.</summary>
public interface IShopService : IService
{
    Observable<RespectBoosterPrototype> BoughtEvent { get; }

    /// <summary>Incremented with every change, so that views refresh.</summary>
    ReadOnlyReactiveProperty<int> Version { get; }

    /// <summary>The ladder in table order.</summary>
    IReadOnlyList<RespectBoosterPrototype> GetPrototypes(RespectBoosterType type);

    /// <summary>The highest rung that the player owns.</summary>
    RespectBoosterPrototype? GetEquippedBooster(RespectBoosterType type);

    RespectBoosterPrototype? GetNextAvailableForPurchase(RespectBoosterType type);

    /// <summary>The rung after the one on sale; the lowest rung once the ladder is sold out.</summary>
    RespectBoosterPrototype? GetNextLocked(RespectBoosterType type);

    /// <summary>Returns true also for free items.</summary>
    bool IsBought(RespectBoosterPrototype prototype);

    /// <summary>Returns true only for items that were paid for.</summary>
    bool IsBought(string? boosterId);

    double GetCost(RespectBoosterPrototype prototype);
    TransactionOperationResult CanPurchase(RespectBoosterPrototype? prototype);
    TransactionOperationResult TryPurchase(RespectBoosterPrototype? prototype);
    bool CanAffordBooster(RespectBoosterType type);
    bool CanAffordAnyBooster();

    RespectBoosterType GetCurrentTab();
    void SetCurrentTab(RespectBoosterType type);

    /// <summary>The key of the character's portrait in the current attire; empty before a gender is chosen.</summary>
    string GetAvatarSpriteId();
}

namespace Game.Monetization.RespectShop;

/// <summary>The result of a purchase, or of the check whether it is possible.</summary>
public enum TransactionOperationResult
{
    Unknown = 0,
    InvaidProduct = 1,
    AlreadyPurchased = 2,
    NotEnoughCurrency = 3,
    Success = 4,
}

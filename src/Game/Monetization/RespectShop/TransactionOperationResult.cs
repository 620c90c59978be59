namespace Game.Monetization.RespectShop;

/// <summary>How a purchase went, or would go.</summary>
public enum TransactionOperationResult
{
    Unknown = 0,
    InvaidProduct = 1,
    AlreadyPurchased = 2,
    NotEnoughCurrency = 3,
    Success = 4,
}

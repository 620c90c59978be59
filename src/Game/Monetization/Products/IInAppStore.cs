namespace Game.Monetization.Products;

/// <summary>How the store sells a product.</summary>
public enum StoreProductKind { Consumable, Subscription }

/// <summary>Why the store did not complete a purchase.</summary>
public enum PurchaseFailure { UserCancelled, PaymentDeclined, Unknown }

/// <summary>A product as the store knows it. The rows of "storePrices" are those of the test store.</summary>
public sealed record StoreProduct : IId
{
    public string ID { get; init; } = "";
    public decimal Price { get; init; }
    public string Currency { get; init; } = "USD";
    public bool AvailableToPurchase { get; init; } = true;
}

/// <summary>Hears how purchases end.</summary>
public interface IStoreListener
{
    /// <summary>False leaves the purchase with the store, which delivers it again at the next start.</summary>
    bool ProcessPurchase(StoreProduct product, string transactionId);

    void OnPurchaseFailed(string storeId, PurchaseFailure reason);
}

/// <summary>What the game needs of a store. Products are named by their store ids.</summary>
public interface IInAppStore
{
    bool IsReady { get; }

    void Initialize(IReadOnlyDictionary<string, StoreProductKind> products, IStoreListener listener);

    StoreProduct? FindProduct(string storeId);

    /// <summary>The listener hears the outcome later, never inside this call.</summary>
    void InitiatePurchase(StoreProduct product);
}

namespace Game.Monetization.Products;

/// <summary>How the store sells a product.</summary>
public enum StoreProductKind { Consumable, Subscription }

/// <summary>Why the store did not complete a purchase.</summary>
public enum PurchaseFailure { UserCancelled, PaymentDeclined, NotRecorded, Unknown }

/// <summary>A product as the store sells it. The table "storePrices" has the products of the test store.</summary>
public sealed record StoreProduct : IId
{
    public string ID { get; init; } = null!;
    public decimal Price { get; init; }
    public string Currency { get; init; } = "USD";
    public bool AvailableToPurchase { get; init; } = true;
}

/// <summary>Receives the results of purchases.</summary>
public interface IStoreListener
{
    /// <summary>Pays out a purchase. If this returns false, the store delivers the purchase again at the next start.</summary>
    bool ProcessPurchase(StoreProduct product, string transactionId);

    void OnPurchaseFailed(string storeId, PurchaseFailure reason);
}

/// <summary>What the game needs of a store. Products are named by their store ids.</summary>
public interface IInAppStore
{
    bool IsReady { get; }

    void Initialize(IReadOnlyDictionary<string, StoreProductKind> products, IStoreListener listener);

    StoreProduct? FindProduct(string storeId);

    /// <summary>Starts a purchase. The listener receives the result later, never inside this call.</summary>
    void InitiatePurchase(StoreProduct product);
}

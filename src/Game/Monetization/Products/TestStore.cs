using Newtonsoft.Json;

namespace Game.Monetization.Products;

/// <summary>
/// Replaces a real store and takes no money. A purchase waits in <see cref="Asking"/> until the dialog that shows it calls
/// <see cref="Buy"/> or <see cref="Cancel"/>.
/// </summary>
public sealed class TestStore(ResourceService resources) : IInAppStore
{
    private const string UndeliveredKey = "TestStore.Undelivered";

    private readonly ReactiveProperty<StoreProduct?> _asking = new();
    private HashSet<string> _registered = [];
    private IStoreListener _listener = null!;

    public bool IsReady { get; private set; }

    /// <summary>The product whose purchase the player must confirm, if any.</summary>
    public ReadOnlyReactiveProperty<StoreProduct?> Asking => _asking;

    /// <summary>The store ids, by transaction id, of the purchases that the game has not paid out yet.</summary>
    private static Dictionary<string, string> Undelivered
    {
        get => Log.Guard(static () => JsonConvert.DeserializeObject<Dictionary<string, string>>(Preferences.GetString(UndeliveredKey)),
            otherwise: null, UndeliveredKey) ?? [];
        set => Preferences.SetString(UndeliveredKey, JsonConvert.SerializeObject(value));
    }

    public void Initialize(IReadOnlyDictionary<string, StoreProductKind> products, IStoreListener listener)
    {
        _registered = [.. products.Keys];
        _listener = listener;
        Open().Forget();
    }

    public StoreProduct? FindProduct(string storeId) =>
        IsReady && _registered.Contains(storeId) ? resources.StorePrices.Data.GetValueOrDefault(storeId) : null;

    public void InitiatePurchase(StoreProduct product)
    {
        if (_asking.Value != product) Cancel();
        _asking.Value = product;
    }

    public void Buy()
    {
        if (CloseDialog() is not { } product) return;
        var transactionId = $"test-{Guid.NewGuid()}";
        Undelivered = new(Undelivered) { [transactionId] = product.ID };
        Deliver(product, transactionId);
    }

    public void Cancel()
    {
        if (CloseDialog() is { } product) _listener.OnPurchaseFailed(product.ID, PurchaseFailure.UserCancelled);
    }

    // Nothing is sold before the purchases that wait for their delivery are known, because a new one is added to them.
    private async Task Open()
    {
        await Preferences.Loaded;
        IsReady = true;
        foreach (var (transactionId, storeId) in Undelivered)
        {
            if (FindProduct(storeId) is { } product) Deliver(product, transactionId);
        }
    }

    private StoreProduct? CloseDialog()
    {
        var product = _asking.Value;
        _asking.Value = null;
        return product;
    }

    private void Deliver(StoreProduct product, string transactionId)
    {
        if (_listener.ProcessPurchase(product, transactionId))
            Undelivered = Undelivered.Where(pair => pair.Key != transactionId).ToDictionary();
    }
}

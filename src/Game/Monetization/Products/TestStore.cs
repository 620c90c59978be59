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

    /// <summary>Writes the last purchase to the preferences. Only if the result is true, it is sold.</summary>
    internal Task<bool> Recording { get; private set; } = Task.FromResult(true);

    /// <summary>The store ids, by transaction id, of the purchases that the game has not paid out yet.</summary>
    private static Dictionary<string, string> Undelivered
    {
        get => Parse(Preferences.GetString(UndeliveredKey));
        set => Preferences.SetString(UndeliveredKey, Format(value));
    }

    public void Initialize(IReadOnlyDictionary<string, StoreProductKind> products, IStoreListener listener)
    {
        _registered = [.. products.Keys];
        _listener = listener;
        IsReady = true;
        DeliverEarlier().Forget();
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
        if (CloseDialog() is { } product) Sell(product).Forget();
    }

    public void Cancel()
    {
        if (CloseDialog() is { } product) _listener.OnPurchaseFailed(product.ID, PurchaseFailure.UserCancelled);
    }

    private static Dictionary<string, string> Parse(string list) =>
        Log.Guard(() => JsonConvert.DeserializeObject<Dictionary<string, string>>(list), otherwise: null, UndeliveredKey) ?? [];

    private static string Format(Dictionary<string, string> purchases) => JsonConvert.SerializeObject(purchases);

    private async Task DeliverEarlier()
    {
        await Preferences.Loaded;
        foreach (var (transactionId, storeId) in Undelivered)
        {
            if (FindProduct(storeId) is { } product) Deliver(product, transactionId);
        }
    }

    // What cannot be recorded is not sold: the save usually cannot be written then either, so closing the game would lose the purchase.
    private async Task Sell(StoreProduct product)
    {
        var transactionId = $"test-{Guid.NewGuid()}";
        var recording = Preferences.TryChange(UndeliveredKey, list => Format(new(Parse(list)) { [transactionId] = product.ID }));
        Recording = recording;

        // Checked once a frame, so that a test that waits for the task knows in which frame the purchase arrives.
        await Wait.Until(() => recording.IsCompleted);
        if (recording.Result) Deliver(product, transactionId);
        else _listener.OnPurchaseFailed(product.ID, PurchaseFailure.NotRecorded);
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

namespace Game.Monetization.Products;

public sealed partial class IAPService : IStoreListener
{
    private readonly Dictionary<string, Action<PURCHASE_STATUS>> _callbacks = [];

    [Inject] private IRewardService Rewards { get; set; } = null!;
    [Inject] private ISaveService Saves { get; set; } = null!;
    [Inject] private IAnalyticService Analytics { get; set; } = null!;

    public void BuyIAPProduct(IId product, Action<PURCHASE_STATUS>? onResult, IAPType type)
    {
        var row = resources.ProductsOf(type).FirstOrDefault(row => row.ID == product.ID);
        if (row is null || store.FindProduct(row.StoreId) is not { AvailableToPurchase: true } storeProduct)
        {
            Log.Error($"Can't buy {product.ID}: the store {(store.IsReady ? $"does not sell it as {type}" : "is not ready")}");
            ShowStoreError().Forget();
            return;
        }

        if (onResult is not null)
        {
            if (_callbacks.ContainsKey(row.StoreId)) Log.Error($"Callbacks already contains {row.StoreId} callback");
            _callbacks[row.StoreId] = onResult;
        }

        // The window is shown after this call, because the call first ends a purchase that is still open, and that hides the window.
        store.InitiatePurchase(storeProduct);
        Views.Show(ViewType.IapWaitWindowView);
    }

    bool IStoreListener.ProcessPurchase(StoreProduct product, string transactionId)
    {
        if (_purchasedProductIds.Contains(transactionId)) return Save(product.ID);
        if (resources.ProductByStoreId(product.ID) is not { } row)
        {
            Log.Error($"Prototype {product.ID} not found");
            Log.Error($"Failed to get prototype for {product.ID}");
            Finish(product.ID, PURCHASE_STATUS.FAILED);
            return false;
        }

        Rewards.Grant(row.Rewards, RewardSource.IAP);
        UnlockIAP(row.ID);
        _purchasedProductIds.Add(transactionId);
        _bought.OnNext(product.ID);
        var isSaved = Finish(product.ID, PURCHASE_STATUS.SUCCESS);

        var purchase = new AnalyticIapProduct(product.ID, transactionId, product.Currency, product.Price);
        Analytics.LogInAppPurchase(purchase);
        Analytics.LogPurchaseCompleted(purchase);

        // The store delivers the purchase again at the next start until the save and its backup contain it, because a crash or damage could
        // lose what the player paid for. The second save turns the first one into the backup.
        return isSaved && Save(product.ID);
    }

    void IStoreListener.OnPurchaseFailed(string storeId, PurchaseFailure reason)
    {
        Finish(storeId, PURCHASE_STATUS.FAILED);
        if (reason == PurchaseFailure.UserCancelled)
        {
            Log.Info($"Purchase of {storeId} was cancelled");
            return;
        }

        Log.Error($"Purchase of {storeId} failed: {reason}");
        ShowStoreError().Forget();
    }

    private async Task ShowStoreError()
    {
        // It would replace an alert that is still open, such as the one that the game cannot be saved.
        while (Views.HasAlert)
        {
            await Wait.Until(() => !Views.HasAlert);

            // The sender of that alert reacts first. It may end the game.
            await Wait.NextFrame;
        }

        await Views.Show(new AlertWindowData(Texts.UiErrorStore.Text));
    }

    private bool Finish(string storeId, PURCHASE_STATUS status)
    {
        if (_callbacks.Remove(storeId, out var callback)) Log.Guard(() => callback(status));
        var isSaved = Save(storeId);
        Views.Hide(ViewType.IapWaitWindowView);
        return isSaved;
    }

    private bool Save(string storeId) => Log.Guard(Saves.ForceSave, otherwise: false, storeId);
}

using Game.Screens.Main.Popups;

namespace Game.Monetization.Products;

/// <inheritdoc cref="IIAPService"/>
public sealed partial class IAPService(ResourceService resources, IInAppStore store) : IIAPService, IAutoPersistent
{
    private readonly Dictionary<string, IapProductInfo> _infos = [];
    private readonly Subject<string> _bought = new();

    [Persistent] private List<string> _boughtProduct = [];
    [Persistent] private int _previousRandom = -1;
    [Persistent] private List<string> _purchasedProductIds = [];

    public string NoAdsOfferId => RowIds.Offers.NoAds;
    public Observable<string> OnIAPBought => _bought;
    public bool IsInitialized => store.IsReady;

    [Inject] private IViewService Views { get; set; } = null!;
    [Inject] private IActiveInShopService ActiveInShop { get; set; } = null!;
    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;
    [Inject] private ILoadingService Loading { get; set; } = null!;

    public Task OnSaveLoaded()
    {
        // An open store delivers old purchases that were not paid out. They can only be paid and saved after loading.
        LifeCycle.UpdateStream.Where(_ => Loading.IsFinished).Take(1).Subscribe(_ => Log.Guard(StartStore));
        LifeCycle.UpdateStream.Where(_ => store.IsReady).Take(1).Subscribe(_ => ReadPrices());
        return Task.CompletedTask;
    }

    public IapProductInfo? GetIapProductInfo(string id)
    {
        if (_infos.TryGetValue(id, out var info)) return info;
        TwLog.ChillLogger.LogErrorOnce($"AIP: No info for {id} exist, returning null", id);
        return null;
    }

    public bool IsBought(string id) => _boughtProduct.Contains(id);

    public void UnlockIAP(string id) => _boughtProduct.AddIfNew(id);

    public void RestorePurchases()
    {
        if (store.IsReady) return;
        Log.Info("RestorePurchases FAIL. Not initialized.");
        Views.QueuePopup(new WarningWindowView.Data { Header = "RestorePurchases FAIL", Text = " Not initialized." });
    }

    public IAPOfferPrototype? GetRandomBigAvailable() => resources.IAPOfferPrototype.Data.Values
        .Where(offer => !ActiveInShop.TryGetState(offer.ID, out var state) || state.IsActive())
        .Where(offer => offer.CellType == OfferCellType.big && !IsBought(offer.ID))
        .ToList()
        .GetRandom(ref _previousRandom);

    public Task Reset()
    {
        _boughtProduct.RemoveAll(id => id != NoAdsOfferId);
        return Task.CompletedTask;
    }

    private void StartStore() => store.Initialize(
        resources.AllProducts.DistinctBy(row => row.StoreId)
            .ToDictionary(row => row.StoreId, row => row.isSubscription ? StoreProductKind.Subscription : StoreProductKind.Consumable),
        this);

    private void ReadPrices()
    {
        foreach (var row in resources.AllProducts)
        {
            if (store.FindProduct(row.StoreId) is { } product)
                _infos[row.ID] = new IapProductInfo(row, (float)product.Price, product.Currency);
            else Log.Error($"Product with id {row.ID} and store id {row.StoreId} does not exist, skipping");
        }
    }
}

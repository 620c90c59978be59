namespace Game.Economy.Premium;

/// <inheritdoc cref="IPremiumShopService"/>
public sealed partial class PremiumShopService(ResourceService resources) : IPremiumShopService, IAutoPersistent
{
    // The effects of these things were once too small to notice. Their buyers of that time get the difference from today's effects.
    private static readonly (string Thing, RewardPrototype Reward)[] Improvements =
    [
        (RowIds.PremiumBoosters.Cup, new() { Type = nameof(RespectAddedReward), Value = 1.05 }),
        (RowIds.PremiumBoosters.NuFashion, new() { Type = nameof(AttireCostReward), Value = 0.95 }),
        (RowIds.PremiumBoosters.JigsawStand, new() { Type = nameof(MinPotHealthReward), Value = 10 }),
    ];

    private readonly Subject<PremiumBoosterPrototype> _bought = new();

    [Persistent] private List<string> _boughtProducts = [];
    [Persistent] private bool _hasImprovements;
    [Persistent] private PremiumShopWindowViewTab _currentTab = PremiumShopWindowViewTab.Discount;

    public Observable<PremiumBoosterPrototype> BoughtEvent => _bought;
    public PremiumShopWindowViewTab CurrentTab { get => _currentTab; set => _currentTab = value; }

    [Inject] private IRewardService Rewards { get; set; } = null!;
    [Inject] private IMoneyService Money { get; set; } = null!;
    [Inject] private IGameEventsService GameEvents { get; set; } = null!;
    [Inject] private IAnalyticService Analytics { get; set; } = null!;

    private CollectionRepository<PremiumBoosterPrototype> Rows => resources.PremiumBoosterPrototype;
    private ICurrency Cryptals => Money.PremiumMoney;

    public Task OnSaveLoaded()
    {
        SubscribeGameEvents();
        GrantImprovements();
        return Task.CompletedTask;
    }

    /// <summary>Takes every booster back and refunds a share of its price.</summary>
    public Task Reset()
    {
        var worth = _boughtProducts.Sum(id => Rows.TryGet(id, out var row) ? Math.Floor(row.Cost) : 0);
        Cryptals.Add((worth * resources.Get(Const.Settings.CryptalsResetMultiplier)).RoundDown());
        _boughtProducts.Clear();
        SubscribeGameEvents();
        return Task.CompletedTask;
    }

    public bool IsBought(string id) => _boughtProducts.Contains(id);

    public bool IsBuyPossible(PremiumBoosterPrototype prototype, double discount = 0) =>
        !IsBought(prototype.ID) && Cryptals.IsEnough(prototype.CostAt(discount));

    public bool IsAnyBuyPossible() => Rows.Data.Values.Any(row => row.ID != RowIds.PremiumBoosters.CryptoCat && IsBuyPossible(row));

    public List<string> GetAvailableBoosters() => [.. Rows.Data.Keys.Where(id => !IsBought(id))];

    public void Buy(PremiumBoosterPrototype prototype) => TryBuy(prototype, discount: 0);

    public void Buy(PremiumBoosterPrototype prototype, double discount)
    {
        if (!TryBuy(prototype, discount) && !IsBought(prototype.ID)) Log.Error("Calling Buy with insufficient currency");
    }

    public void Grant(PremiumBoosterPrototype prototype)
    {
        Rewards.Grant(prototype.Rewards, RewardSource.Premium);
        _boughtProducts.Add(prototype.ID);
        _bought.OnNext(prototype);
        Analytics.LogPremiumBoosterPurchased(prototype.ID);
    }

    private bool TryBuy(PremiumBoosterPrototype prototype, double discount)
    {
        if (!IsBuyPossible(prototype, discount)) return false;

        Cryptals.Spend(prototype.CostAt(discount));
        Grant(prototype);
        return true;
    }

    private void GrantImprovements()
    {
        if (_hasImprovements) return;
        _hasImprovements = true;
        Rewards.Grant([.. Improvements.Where(entry => IsBought(entry.Thing)).Select(entry => entry.Reward)], RewardSource.Premium);
    }

    private void SubscribeGameEvents()
    {
        GameEvents.Subscribe(GameEventType.setPremiumTabToBoosters, () => _currentTab = PremiumShopWindowViewTab.Stuff);
        GameEvents.Subscribe(GameEventType.addCryptalsForCat, MakeCatAffordable);
    }

    private void MakeCatAffordable()
    {
        _currentTab = PremiumShopWindowViewTab.Stuff;
        var price = Rows.Get(RowIds.PremiumBoosters.CryptoCat).Cost;
        if (!Cryptals.IsEnough(price)) Cryptals.Add(price);
    }
}

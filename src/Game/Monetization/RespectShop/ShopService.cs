namespace Game.Monetization.RespectShop;

/// <inheritdoc cref="IShopService"/>
public sealed partial class ShopService(ResourceService resources) : IShopService, IAutoPersistent, IResetable
{
    private readonly Subject<RespectBoosterPrototype> _bought = new();
    private readonly ReactiveProperty<int> _version = new();

    [Persistent] private List<string> _purchasedRides = [];
    [Persistent] private List<string> _purchasedClothes = [];
    [Persistent] private List<string> _purchasedHouses = [];
    [Persistent] private RespectBoosterType _currentTab = RespectBoosterType.attire;

    public Observable<RespectBoosterPrototype> BoughtEvent => _bought;
    public ReadOnlyReactiveProperty<int> Version => _version;

    [Inject] private IMoneyService Money { get; set; } = null!;
    [Inject] private IPlayerService Player { get; set; } = null!;
    [Inject] private IBoosterService Boosters { get; set; } = null!;
    [Inject] private IRewardService Rewards { get; set; } = null!;
    [Inject] private IAnalyticService Analytics { get; set; } = null!;

    private Dictionary<RespectBoosterType, RespectBoosterPrototype[]> Ladders => field ??=
        resources.RespectBoostersPrototype.Data.Values.GroupBy(item => item.RBType).ToDictionary(kind => kind.Key, kind => kind.ToArray());

    public Task Reset()
    {
        _purchasedRides = [];
        _purchasedClothes = [];
        _purchasedHouses = [];
        _currentTab = RespectBoosterType.attire;

        // After a reset the player can afford the first attire at once.
        Money.Money.Add(GetNextAvailableForPurchase(RespectBoosterType.attire)?.RBCost ?? 0);
        _version.Value++;
        return Task.CompletedTask;
    }

    public IReadOnlyList<RespectBoosterPrototype> GetPrototypes(RespectBoosterType type) => Ladder(type);

    public RespectBoosterPrototype? GetEquippedBooster(RespectBoosterType type) => Array.FindLast(Ladder(type), IsBought);

    public RespectBoosterPrototype? GetNextAvailableForPurchase(RespectBoosterType type) => RungAbove(GetEquippedBooster(type), type);

    public RespectBoosterPrototype? GetNextLocked(RespectBoosterType type) => RungAbove(GetNextAvailableForPurchase(type), type);

    public bool IsBought(RespectBoosterPrototype prototype) =>
        prototype.RBCost == 0 || Purchased(prototype.RBType)?.Contains(prototype.ID) == true;

    public bool IsBought(string? boosterId) => !string.IsNullOrEmpty(boosterId)
        && (_purchasedRides.Contains(boosterId) || _purchasedClothes.Contains(boosterId) || _purchasedHouses.Contains(boosterId));

    public double GetCost(RespectBoosterPrototype prototype) => prototype.RBCost * prototype.RBType switch
    {
        RespectBoosterType.realestate => Boosters.BoostValue(BoosterType.RealEstateCost),
        RespectBoosterType.ride => Boosters.BoostValue(BoosterType.RideCost),
        RespectBoosterType.attire => Boosters.BoostValue(BoosterType.AttireCost),
        _ => 1,
    };

    public TransactionOperationResult CanPurchase(RespectBoosterPrototype? prototype)
    {
        if (prototype is null) Log.Error("Prototype for purchase is null");
        if (prototype is null || Purchased(prototype.RBType) is null) return TransactionOperationResult.InvaidProduct;
        if (IsBought(prototype)) return TransactionOperationResult.AlreadyPurchased;
        return Money.Money.IsEnough(GetCost(prototype)) ? TransactionOperationResult.Success : TransactionOperationResult.NotEnoughCurrency;
    }

    public TransactionOperationResult TryPurchase(RespectBoosterPrototype? prototype)
    {
        var result = CanPurchase(prototype);
        if (result != TransactionOperationResult.Success) return result;

        Money.Money.Spend(GetCost(prototype!));
        Rewards.Grant(nameof(RespectReward), prototype!.RespectAdded, RewardSource.Shop);
        Purchased(prototype.RBType)!.Add(prototype.ID);
        _bought.OnNext(prototype);
        _version.Value++;
        Analytics.LogRespectBoosterPurchased(prototype.RBType, prototype.RBTier);
        return result;
    }

    public bool CanAffordBooster(RespectBoosterType type)
    {
        foreach (var item in Ladder(type))
        {
            if (CanPurchase(item) == TransactionOperationResult.Success) return true;
        }

        return false;
    }

    public bool CanAffordAnyBooster() => CanAffordBooster(RespectBoosterType.attire)
        || CanAffordBooster(RespectBoosterType.realestate)
        || CanAffordBooster(RespectBoosterType.ride);

    public RespectBoosterType GetCurrentTab() => _currentTab;

    public void SetCurrentTab(RespectBoosterType type) => _currentTab = type;

    public string GetAvatarSpriteId()
    {
        var tier = GetEquippedBooster(RespectBoosterType.attire)?.RBTier ?? 0;
        return Player.Gender switch
        {
            Gender.male => $"guy_{tier}",
            Gender.female => $"girl_{tier}",
            _ => "",
        };
    }

    private RespectBoosterPrototype? RungAbove(RespectBoosterPrototype? below, RespectBoosterType type) =>
        Ladder(type).Where(item => below is null || item.RBTier > below.RBTier).MinBy(item => item.RBTier);

    private RespectBoosterPrototype[] Ladder(RespectBoosterType type) => Purchased(type) is null ? [] : Ladders.GetValueOrDefault(type, []);

    private List<string>? Purchased(RespectBoosterType type)
    {
        var purchased = type switch
        {
            RespectBoosterType.realestate => _purchasedHouses,
            RespectBoosterType.ride => _purchasedRides,
            RespectBoosterType.attire => _purchasedClothes,
            _ => null,
        };
        if (purchased is null) Log.Error($"Respect booster type {type} does not exist");
        return purchased;
    }
}

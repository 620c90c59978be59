namespace Game.Economy.Statistics;

/// <inheritdoc cref="IPlayerStatisticsService"/>
public sealed class PlayerStatisticsService : IPlayerStatisticsService, IAutoPersistent
{
    private readonly ReactiveProperty<double> _earnedForCareerTotal = new();
    private readonly ReactiveProperty<double> _spentForHousesTotal = new();
    private readonly ReactiveProperty<double> _spentForCarsTotal = new();
    private readonly ReactiveProperty<double> _spentForClothesTotal = new();

    [Persistent, SavedRange(0)] private double _earnedForCareer;
    [Persistent, SavedRange(0)] private double _spentForHouses;
    [Persistent, SavedRange(0)] private double _spentForCars;
    [Persistent, SavedRange(0)] private double _spentForClothes;

    public ReadOnlyReactiveProperty<double> EarnedForCareer => _earnedForCareerTotal;
    public ReadOnlyReactiveProperty<double> SpentForHouses => _spentForHousesTotal;
    public ReadOnlyReactiveProperty<double> SpentForCars => _spentForCarsTotal;
    public ReadOnlyReactiveProperty<double> SpentForClothes => _spentForClothesTotal;

    [Inject] private IMoneyService Money { get; set; } = null!;
    [Inject] private IShopService Shop { get; set; } = null!;

    public Task OnSaveLoaded()
    {
        PublishTotals();
        Money.Money.Added.Subscribe(amount =>
        {
            _earnedForCareer += amount;
            PublishTotals();
        });
        Shop.BoughtEvent.Subscribe(CountPurchase);
        return Task.CompletedTask;
    }

    private void CountPurchase(RespectBoosterPrototype item)
    {
        if (item.RBType == RespectBoosterType.realestate) _spentForHouses += item.RBCost;
        else if (item.RBType == RespectBoosterType.ride) _spentForCars += item.RBCost;
        else if (item.RBType == RespectBoosterType.attire) _spentForClothes += item.RBCost;
        PublishTotals();
    }

    private void PublishTotals()
    {
        _earnedForCareerTotal.Value = _earnedForCareer;
        _spentForHousesTotal.Value = _spentForHouses;
        _spentForCarsTotal.Value = _spentForCars;
        _spentForClothesTotal.Value = _spentForClothes;
    }
}

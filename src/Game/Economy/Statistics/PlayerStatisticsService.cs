namespace Game.Economy.Statistics;

/// <inheritdoc cref="IPlayerStatisticsService"/>
public sealed class PlayerStatisticsService : IPlayerStatisticsService, IAutoPersistent
{
    [Persistent, SavedRange(0)] private double _earnedForCareer;
    [Persistent, SavedRange(0)] private double _spentForHouses;
    [Persistent, SavedRange(0)] private double _spentForCars;
    [Persistent, SavedRange(0)] private double _spentForClothes;

    public ReactiveProperty<double> EarnedForCareer { get; } = new();
    public ReactiveProperty<double> SpentForHouses { get; } = new();
    public ReactiveProperty<double> SpentForCars { get; } = new();
    public ReactiveProperty<double> SpentForClothes { get; } = new();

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
        EarnedForCareer.Value = _earnedForCareer;
        SpentForHouses.Value = _spentForHouses;
        SpentForCars.Value = _spentForCars;
        SpentForClothes.Value = _spentForClothes;
    }
}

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
        (EarnedForCareer.Value, SpentForHouses.Value) = (_earnedForCareer, _spentForHouses);
        (SpentForCars.Value, SpentForClothes.Value) = (_spentForCars, _spentForClothes);
        Money.Money.Added.Subscribe(amount => EarnedForCareer.Value = _earnedForCareer += amount);
        Shop.BoughtEvent.Subscribe(CountPurchase);
        return Task.CompletedTask;
    }

    private void CountPurchase(RespectBoosterPrototype item)
    {
        if (item.RBType == RespectBoosterType.realestate) SpentForHouses.Value = _spentForHouses += item.RBCost;
        else if (item.RBType == RespectBoosterType.ride) SpentForCars.Value = _spentForCars += item.RBCost;
        else if (item.RBType == RespectBoosterType.attire) SpentForClothes.Value = _spentForClothes += item.RBCost;
    }
}

namespace Game.Economy.Statistics;

/// <summary>Lifetime totals of money earned and spent; they outlive a game reset.</summary>
public interface IPlayerStatisticsService : IService
{
    ReactiveProperty<double> EarnedForCareer { get; }
    ReactiveProperty<double> SpentForHouses { get; }
    ReactiveProperty<double> SpentForCars { get; }
    ReactiveProperty<double> SpentForClothes { get; }
}

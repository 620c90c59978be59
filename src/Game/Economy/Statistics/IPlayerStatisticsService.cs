namespace Game.Economy.Statistics;

/// <summary>Lifetime totals of money earned and spent; they outlive a game reset.</summary>
public interface IPlayerStatisticsService : IService
{
    ReadOnlyReactiveProperty<double> EarnedForCareer { get; }
    ReadOnlyReactiveProperty<double> SpentForHouses { get; }
    ReadOnlyReactiveProperty<double> SpentForCars { get; }
    ReadOnlyReactiveProperty<double> SpentForClothes { get; }
}

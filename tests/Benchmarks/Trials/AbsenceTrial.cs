using System.Diagnostics;

namespace Benchmarks.Trials;

/// <summary>Measures the calculation of thirty days away in the worst case: with all boosters, and stats that never reach zero.</summary>
internal sealed class AbsenceTrial : Trial
{
    protected override IEnumerable<Figure> Measure()
    {
        // Before the game has calculated the real absence, so that the code is not compiled yet, as for a player who returns.
        RunUntil(() => Get<ILoadingService>().IsFinished);
        var income = Get<IMoneyGeneratorService>();
        var player = Get<IPlayerService>();
        var now = Get<ILifeCycleService>().GameDateTimeLong;
        AddEveryBooster(now);
        var boosters = income.GetBoosterSave();

        var start = Stopwatch.GetTimestamp();
        income.CalculateOfflineIncome(player.HealthStat.Value, player.HappinessStat.Value, 30 * TimeSpan.SecondsPerDay, now, boosters);
        return [Goal.ThirtyDays.At(Stopwatch.GetElapsedTime(start).TotalMilliseconds)];
    }

    private static void AddEveryBooster(long now)
    {
        var tables = Get<ResourceService>();
        foreach (var thing in tables.PremiumBoosterPrototype.Data.Values) Get<IPremiumShopService>().Grant(thing);
        foreach (var row in tables.BoosterPrototype.Data.Values)
        {
            var length = row.WorkingInterval.Ticks;
            Get<IBoosterService>().AddBooster(new PlayerStatsBoosterState(row, now + length, length, RewardSource.Shop), row.Type);
        }
    }
}

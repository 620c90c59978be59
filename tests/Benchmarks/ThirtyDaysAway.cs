using System.Diagnostics;
using Game.Testing;

namespace Benchmarks;

/// <summary>The return after thirty days, in its dearest form: every booster is held, and no stat can run dry and end it early.</summary>
internal sealed class ThirtyDaysAway : Benchmark
{
    private const double LimitMilliseconds = 50;

    public override IEnumerable<Figure> Measure(Run run)
    {
        using var game = TestGame.Playing(new TestSetup { Save = { ["JobsService/_currentJobId"] = "\"14\"" } });
        HoldEveryBooster(game);
        var (income, player) = (game.Get<IMoneyGeneratorService>(), game.Get<IPlayerService>());
        var (boosters, now) = (income.GetBoosterSave(), game.Get<ILifeCycleService>().GameDateTimeLong);

        // Only the first run is timed: a player's return finds the code as cold as this.
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        income.CalculateOfflineIncome(player.HealthStat.Value, player.HappinessStat.Value, 30 * TimeSpan.SecondsPerDay, now, boosters);
        var elapsed = Stopwatch.GetElapsedTime(start);
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;

        return
        [
            new("thirty days away worked out", elapsed.TotalMilliseconds, "ms", LimitMilliseconds),
            new("allocated for all 518,400 cycles", allocated, "B"),
        ];
    }

    private static void HoldEveryBooster(TestGame game)
    {
        var (tables, now) = (game.Get<ResourceService>(), game.Get<ILifeCycleService>().GameDateTimeLong);
        foreach (var thing in tables.PremiumBoosterPrototype.Data.Values)
            game.Get<IPremiumShopService>().Grant(thing);

        foreach (var row in tables.BoosterPrototype.Data.Values)
        {
            var length = row.WorkingInterval.Ticks;
            game.Get<IBoosterService>().AddBooster(new PlayerStatsBoosterState(row, now + length, length, RewardSource.Shop), row.Type);
        }
    }
}

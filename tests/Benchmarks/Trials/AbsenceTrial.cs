using System.Diagnostics;

namespace Benchmarks.Trials;

/// <summary>The return after thirty days, in its dearest form: every booster is held, and no stat can run dry and end it early.</summary>
internal sealed class AbsenceTrial : Trial
{
    protected override IEnumerable<Figure> Measure()
    {
        // Before the game has worked out the real absence: a player's return finds the code as cold as this.
        RunUntil(() => Get<ILoadingService>().IsFinished);
        var (income, player, now) = (Get<IMoneyGeneratorService>(), Get<IPlayerService>(), Get<ILifeCycleService>().GameDateTimeLong);
        HoldEveryBooster(now);
        var boosters = income.GetBoosterSave();

        var start = Stopwatch.GetTimestamp();
        income.CalculateOfflineIncome(player.HealthStat.Value, player.HappinessStat.Value, 30 * TimeSpan.SecondsPerDay, now, boosters);
        return [Goal.ThirtyDays.At(Stopwatch.GetElapsedTime(start).TotalMilliseconds)];
    }

    private static void HoldEveryBooster(long now)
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

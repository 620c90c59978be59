namespace Harness;

// Short ways to where a test begins.
public sealed partial class TestGame
{
    public static IReadOnlyList<RespectBoosterType> Ladders { get; } =
        [RespectBoosterType.attire, RespectBoosterType.ride, RespectBoosterType.realestate];

    /// <summary>Takes the level without waiting for its popup.</summary>
    public void ReachLevel(int level)
    {
        Player.Level.Value = level;
        Player.Respect.Value = Player.LevelsData.GetRequiredRespectByLevel(level);
        ((Subject<int>)Player.LevelGained).OnNext(level);
    }

    /// <summary>Adds the knowledge and respect that are missing for it.</summary>
    public JobPrototype QualifyForNextJob()
    {
        var job = Jobs.GetNextJob()!;
        Player.AddKnowledge(Math.Max(0, job.RequiresKnowledge - Player.Knowledge.Value));
        Player.AddRespect((int)Math.Ceiling(Math.Max(0, job.RequiresRespect - Player.Respect.Value)));
        return job;
    }

    public void TakeNextJob() => Jobs.OpenJob(QualifyForNextJob());

    /// <summary>Buys the next rung with coins that are given for it and do not count as earned.</summary>
    public void BuyNext(RespectBoosterType ladder)
    {
        var item = Shop.GetNextAvailableForPurchase(ladder)!;
        Money.Set(Money.Value + Shop.GetCost(item));
        if (Shop.TryPurchase(item) is var result and not TransactionOperationResult.Success)
            throw new InvalidOperationException($"{item.ID} could not be bought: {result}.");
    }

    /// <summary>One without a length lasts for good.</summary>
    public BoosterStateBase AddBooster(
        BoosterType type, double value, TimeSpan? length = null, RewardSource source = RewardSource.Drone, string? id = null)
    {
        var booster = length is { } span
            ? new TimerBoosterState(id ?? $"timed {source}", value, Get<ILifeCycleService>(), span, source)
            : new BoosterStateBase(id ?? $"lasting {source}", value, source);
        Boosters.AddBooster(booster, type);
        return booster;
    }

    /// <summary>Lets the time pass for goals and investments, without the pay of a real skip.</summary>
    public void PassOnTimers(TimeSpan span)
    {
        ((Subject<TimeSpan>)TimeSkips.Skipped).OnNext(span);
        Run(1.5);
    }

    public void ResetGame(ResetType type = ResetType.RefreshBalance) => Await(Get<IResetService>().Reset(type));
}

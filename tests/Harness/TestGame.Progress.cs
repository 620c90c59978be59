namespace Harness;

// Methods that bring the player to the state in which a test begins.
public sealed partial class TestGame
{
    public static IReadOnlyList<RespectBoosterType> Ladders { get; } =
        [RespectBoosterType.attire, RespectBoosterType.ride, RespectBoosterType.realestate];

    /// <summary>Sets the level directly, so that its popup does not delay the test.</summary>
    public void ReachLevel(int level)
    {
        Player.Level.Set(level);
        Player.Respect.Value = Player.LevelsData.GetRequiredRespectByLevel(level);
        ((Subject<int>)Player.LevelGained).OnNext(level);
    }

    /// <summary>Adds the missing knowledge and respect for the next job, and returns that job.</summary>
    public JobPrototype QualifyForNextJob()
    {
        var job = Jobs.GetNextJob()!;
        Player.AddKnowledge(Math.Max(0, job.RequiresKnowledge - Player.Knowledge.Value));
        Player.AddRespect((int)Math.Ceiling(Math.Max(0, job.RequiresRespect - Player.Respect.Value)));
        return job;
    }

    public void TakeNextJob() => Jobs.OpenJob(QualifyForNextJob());

    /// <summary>Buys the next item of that kind. The money for it is added first, and does not count as earned.</summary>
    public void BuyNext(RespectBoosterType ladder)
    {
        var item = Shop.GetNextAvailableForPurchase(ladder)!;
        Money.Set(Money.Value + Shop.GetCost(item));
        if (Shop.TryPurchase(item) is var result and not TransactionOperationResult.Success)
            throw new InvalidOperationException($"{item.ID} could not be bought: {result}.");
    }

    /// <summary>Adds a booster. Without a length it is permanent.</summary>
    public BoosterStateBase AddBooster(
        BoosterType type, double value, TimeSpan? length = null, RewardSource source = RewardSource.Drone, string? id = null)
    {
        var booster = length is { } span
            ? new TimerBoosterState(id ?? $"timed {source}", value, Get<ILifeCycleService>(), span, source)
            : new BoosterStateBase(id ?? $"lasting {source}", value, source);
        Boosters.AddBooster(booster, type);
        return booster;
    }

    /// <summary>Skips time for goals and investments only. Unlike a real time skip, this earns no income.</summary>
    public void PassOnTimers(TimeSpan span)
    {
        ((Subject<TimeSpan>)TimeSkips.Skipped).OnNext(span);
        Run(1.5);
    }

    public void ResetGame(ResetType type = ResetType.RefreshBalance) => Await(Get<IResetService>().Reset(type));
}

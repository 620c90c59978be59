namespace Game.Progression.Rewards;

/// <summary>Creates rewards from the class names in the tables.</summary>
public interface IRewardFactory
{
    /// <summary>A new reward with its services, not yet initialised; null, with an error in the log, for an unknown name.</summary>
    IReward? Create(string name);
}

/// <inheritdoc cref="IRewardFactory"/>
public sealed class RewardFactory : IRewardFactory
{
    public IReward? Create(string name)
    {
        if (!DiFactory<IReward>.TryCreate(name, out var reward)) Log.Error($"Type {name} ({nameof(IReward)}) is not found in Core.Reward");
        return reward;
    }
}

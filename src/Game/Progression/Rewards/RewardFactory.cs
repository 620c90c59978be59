namespace Game.Progression.Rewards;

/// <inheritdoc />
public sealed class RewardFactory : IRewardFactory
{
    public IReward? Create(string name)
    {
        if (!DiFactory<IReward>.TryCreate(name, out var reward)) Log.Error($"Type {name} ({nameof(IReward)}) is not found in Core.Reward");
        return reward;
    }
}

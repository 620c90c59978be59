namespace Game.Progression.Rewards;

/// <inheritdoc />
public sealed class RewardFactory : IRewardFactory
{
    public IReward? Create(string name) => DiFactory<IReward>.Create(name);
}

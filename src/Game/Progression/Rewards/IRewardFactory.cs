namespace Game.Progression.Rewards;

/// <summary>Makes rewards from the class names that the tables give.</summary>
public interface IRewardFactory
{
    /// <summary>A new reward with its services, not yet initialised; null, with an error in the log, for an unknown name.</summary>
    IReward? Create(string name);
}

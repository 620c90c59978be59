namespace Game.Progression.Rewards;

/// <summary>Creates and pays rewards. Granting a list logs failures and goes on; all other methods throw.</summary>
public interface IRewardService
{
    void Grant(RewardPrototype prototype, RewardSource source);

    /// <summary>Pays every reward of the list; one that fails is logged and the others are still paid.</summary>
    void Grant(IEnumerable<RewardPrototype>? prototypes, RewardSource source, float multiplier = 1);

    void Grant(string type, object? value, RewardSource source);

    /// <summary>Picks one prototype by weight and initialises its reward, without paying it.</summary>
    IReward GetRandomReward(IEnumerable<RewardWeightedPrototype> rewards);

    /// <summary>An initialised reward that has not been paid.</summary>
    IReward CreateReward(RewardPrototype prototype);

    IReward CreateReward(string type, object? value);

    /// <summary>An object of the prototype's class that is not initialised; null for an unknown class.</summary>
    IReward? GetReward(RewardPrototype prototype);

    /// <summary>A coloured line such as "+ (heart) 20%". The colours are hexadecimal RGB codes without "#".</summary>
    string GetDescriptionFor(IOxaReward reward, string goodColor, string badColor);
}

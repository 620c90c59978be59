namespace Game.Progression.Rewards;

/// <summary>One payout: initialised from a table's value, perhaps shown, then applied.</summary>
public partial interface IReward
{
    /// <summary>What a view shows. Null for rewards that are never shown, and for a <see cref="RandomReward"/> before SetReward.</summary>
    IRewardInfo? Info { get; }

    /// <summary>Reads the value of the prototype; throws when it cannot be used.</summary>
    void Initialize(object? value);

    void Apply(RewardSource source, float multiplier);

    /// <summary>One line of rich text with the amount and a sprite.</summary>
    string GetShortDescription();
}

/// <summary>A reward that names the quantity it changes; views choose sprites, colours and fly animations by it.</summary>
public interface IOxaReward : IReward
{
    OxaStatType OxaStat { get; }
}

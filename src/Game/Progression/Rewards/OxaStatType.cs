namespace Game.Progression.Rewards;

/// <summary>The quantity of the player that a reward, a price or a view refers to.</summary>
public enum OxaStatType
{
    Money = 0,
    Cryptals = 1,
    Health = 2,
    Happiness = 3,
    Knowledge = 4,
    Respect = 5,
    Other = 6,
    None = 7,
    Ad = 8,
    HealthDeclineRate = 9,
    HappinessDeclineRate = 10,
    MoneyMult = 11,
}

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

/// <summary>Where the player's quantities are kept.</summary>
public static class OxaStats
{
    /// <summary>Returns the player's amount of a quantity; null if there is no such amount.</summary>
    public static ReactiveProperty<double>? HeldIn(this OxaStatType type, IPlayerService player, IMoneyService money) => type switch
    {
        OxaStatType.Money => money.Money.Current,
        OxaStatType.Cryptals => money.PremiumMoney.Current,
        OxaStatType.Health => player.HealthStat.ReactiveProperty,
        OxaStatType.Happiness => player.HappinessStat.ReactiveProperty,
        OxaStatType.Knowledge => player.Knowledge,
        OxaStatType.Respect => player.Respect,
        _ => null,
    };
}

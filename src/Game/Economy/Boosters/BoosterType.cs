namespace Game.Economy.Boosters;

/// <summary>What a booster changes. Health and happiness boosters add up; all others multiply.</summary>
public enum BoosterType
{
    Health = 0,
    Happiness = 1,
    MoneyOfflineMult = 2,
    HealthDeclineMult = 3,
    HappinessDeclineMult = 4,
    MoneyIncomeMult = 5,
    AttireCost = 6,
    RideCost = 7,
    RealEstateCost = 8,
    RespectMult = 9,
    None = 10,
}

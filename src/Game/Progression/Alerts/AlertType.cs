namespace Game.Progression.Alerts;

/// <summary>The things that an attention badge can watch.</summary>
public enum AlertType
{
    MoneyExampleAlert = 0,
    BoosterShopAlert = 1,
    RespectShopAlert = 2,
    CareerAlert = 3,
    MainMenuQuestAlert = 4,
    PremShopAlert = 5,
    OfferTabAlert = 6,
    HouseTabAlert = 7,
    AttireTabAlert = 8,
    RideTabAlert = 9,
    GoalTabAlert = 10,
    InvestGoalTabAlert = 11,
    AdChargeAlert = 12,
    LevelChangedAlert = 13,
    AchievementUnlocked = 14,
    StoriesUnlocked = 15,
}

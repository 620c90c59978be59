/*
 * Gives the balance files their names as compile-time constants, which can therefore also be
 * arguments of attributes such as TableAttribute. The file providers append ".json", so "skills"
 * leads to skills.json. A value has to change together with its file, including upper and lower
 * case, which some file systems distinguish.
 */
namespace Game.Data.Tables;

/// <summary>The names of the balance files, without their extension.</summary>
public static class DataPaths
{
    public const string KLocalizationBasePath = "localization_base";
    public const string KTutorialPath = "tutorial";
    public const string KCryptalsIapPath = "iap";
    public const string KQuestPath = "quest";
    public const string KJobsPath = "jobs";
    public const string KRespectBoosterPath = "respectBooster";
    public const string KSkillsPath = "skills";
    public const string KGeneralSettingsPath = "generalSettings";
    public const string KLevelPath = "level";
    public const string KBoosterPath = "booster";
    public const string KPremiumBoosterPath = "premium_booster";
    public const string KAdOfferPath = "offer";
    public const string KCohortPath = "cohort";
    public const string KTutorialQuestPath = "tutorial_quest";
    /// <summary>
    /// The value differs from the constant's name: "iap" belongs to KCryptalsIapPath and "offer" to
    /// KAdOfferPath.
    /// </summary>
    public const string KOffersIAPPath = "active_in_shop";
    public const string KAchievementsPath = "achievements";
    public const string KStoriesPath = "stories";
    public const string KIapCoinsPath = "iapCoins";
    public const string KInvestPath = "invests";
    public const string KInvestGoalsPath = "investGoals";
    public const string KDronePath = "drone";
}

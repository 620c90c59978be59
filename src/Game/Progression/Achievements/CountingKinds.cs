namespace Game.Progression.Achievements;

/// <summary>Completes when the amounts of a stream add up to the target.</summary>
public abstract class AccumulateXAchievement(Func<Observable<double>> amounts) : AchievementStateBase
{
    public override void BindUpdate() => Follow(amounts(), amount => Reach(Progress + amount));
}

/// <summary>Cryptals spent.</summary>
public sealed class SpendXCryptals(IMoneyService money) : AccumulateXAchievement(() => money.PremiumMoney.Spent);

/// <summary>Cryptals earned.</summary>
public sealed class EarnXCryptals(IMoneyService money) : AccumulateXAchievement(() => money.PremiumMoney.Added);

/// <summary>Videos watched.</summary>
public sealed class ViewXAds(IAdService ads) : AccumulateXAchievement(() => ads.AdWatched.Counted());

/// <summary>Tasks claimed.</summary>
public sealed class CompleteXQuests(ITutorialQuestService tasks) : AccumulateXAchievement(() => tasks.QuestClaimed.Counted());

/// <summary>Goals claimed.</summary>
public sealed class CompleteXGoals(IQuestService goals) : AccumulateXAchievement(() => goals.QuestClaimed.Counted());

/// <summary>Goals that a speed-up completed.</summary>
public sealed class CompleteXGoalsViaRV(IQuestService goals)
    : AccumulateXAchievement(() => goals.QuestSpeedUp.Where(goal => goal.State.Value == QuestState.Completed).Counted());

/// <summary>Paid refreshes of the goal slots.</summary>
public sealed class RefreshGoalsXTimes(IQuestService goals) : AccumulateXAchievement(() => goals.QuestsRefreshed.Counted());

/// <summary>Time skips.</summary>
public sealed class CallDocXTimes(ITimeSkipService timeSkips) : AccumulateXAchievement(() => timeSkips.Skipped.Counted());

/// <summary>Premium boosters, bought or given.</summary>
public class BuyXPremiumBoosters(IPremiumShopService shop) : AccumulateXAchievement(() => shop.BoughtEvent.Counted());

/// <summary>Counts what <see cref="BuyXPremiumBoosters"/> counts, so that no achievement needs real money.</summary>
public sealed class BuyXIaP(IPremiumShopService shop) : BuyXPremiumBoosters(shop);

/// <summary>Investments won.</summary>
public sealed class SuccessInvestmentXTimes(IInvestService investments)
    : AccumulateXAchievement(() => investments.InvestClaimed.Where(claimed => claimed.IsSuccessfull).Counted());

/// <summary>Investments lost.</summary>
public sealed class FailInvestmentsXtimes(IInvestService investments)
    : AccumulateXAchievement(() => investments.InvestClaimed.Where(claimed => !claimed.IsSuccessfull).Counted());

/// <summary>Investments that a speed-up completed.</summary>
public sealed class CompleteXInvestmentsViaRV(IInvestService investments)
    : AccumulateXAchievement(() => investments.InvestSpeedUp.Where(rushed => rushed.State == QuestState.Completed).Counted());

/// <summary>Levels and multipliers of skills bought.</summary>
public sealed class DevelopXFeatures(ISkillService skills) : AccumulateXAchievement(() => skills.OnSkillUpdated.Counted());

/// <summary>Multipliers of skills bought.</summary>
public sealed class EnhanceXFeatures(ISkillService skills) : AccumulateXAchievement(() => skills.OnSkillEnhanced.Counted());

/// <summary>Jobs whose last skill reached its highest level.</summary>
public sealed class GetAllFeaturesForXStartups(ISkillService skills, ResourceService resources) : AccumulateXAchievement(() =>
    skills.OnSkillUpdatedMax.Where(id => skills.IsAllSkillResearchBy(resources.SkillsPrototype.Get(id).JobID)).Counted());

/// <summary>Rewards of drones collected.</summary>
public sealed class CatchXDrones(IDroneService drones) : AccumulateXAchievement(() => drones.DroneRewardCollected.Counted());

/// <summary>Purchases of ad charges, however many each brought.</summary>
public sealed class BuyXRVWithCryptals(IChargeManager charges)
    : AccumulateXAchievement(() => charges.ChargesPurchasedWithCryptals.Counted());

/// <summary>Health boosters taken.</summary>
public sealed class UseXHealthBoosters(IBoosterService boosters) : AccumulateXAchievement(() => boosters.CountAdded(BoosterType.Health));

/// <summary>Happiness boosters taken.</summary>
public sealed class UseXHappinessBoosters(IBoosterService boosters)
    : AccumulateXAchievement(() => boosters.CountAdded(BoosterType.Happiness));

/// <summary>The list prices of what was bought on one ladder of the respect shop.</summary>
public abstract class SpendMoneyOnRespectBooster(IShopService shop, RespectBoosterType type)
    : AccumulateXAchievement(() => shop.BoughtEvent.Where(item => item.RBType == type).Select(item => (double)item.RBCost));

/// <summary>Money spent on houses.</summary>
public sealed class SpendXMoneyOnHouses(IShopService shop) : SpendMoneyOnRespectBooster(shop, RespectBoosterType.realestate);

/// <summary>Money spent on rides.</summary>
public sealed class SpendXMoneyOnCars(IShopService shop) : SpendMoneyOnRespectBooster(shop, RespectBoosterType.ride);

/// <summary>Money spent on clothes.</summary>
public sealed class SpendXMoneyOnAttire(IShopService shop) : SpendMoneyOnRespectBooster(shop, RespectBoosterType.attire);

/// <summary>Adds up minutes, and names its target as a time.</summary>
public abstract class PlayTimeAchievement(Func<Observable<double>> minutes) : AccumulateXAchievement(minutes)
{
    protected override string TargetText => TimeSpan.FromMinutes(Target).ToOxaString(showZeroNum: true);
}

/// <summary>Minutes with the game open.</summary>
public sealed class PlayOnlineXMinutes(ILifeCycleService lifeCycle)
    : PlayTimeAchievement(() => lifeCycle.SecondTick.Where(_ => !lifeCycle.ApplicationPause.CurrentValue).Select(_ => 1 / 60d));

/// <summary>Minutes away.</summary>
public sealed class PlayOfflineXMinutes(ITimeSkipService timeSkips, ILifeCycleService lifeCycle) : PlayTimeAchievement(() =>
    timeSkips.OfflineSkipped.Where(_ => !lifeCycle.FirstSession).Select(_ => lifeCycle.OfflineSpan.TotalMinutes));

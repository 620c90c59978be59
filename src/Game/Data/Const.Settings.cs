/*
 * Lists the general settings as typed keys, grouped by feature in nested classes. Each key joins
 * the id of a table row, the type that converts the row's value, and the fallback. The fields hold
 * definitions and not current values, so a new number in the table needs no change here. The
 * nesting exists only in C#: the id alone ties a key to its row, so after a change of the id the
 * old row is no longer found and the fallback applies.
 */
using Promo = Game.Monetization.CrossPromotion.CrossPromo;

namespace Game.Data;

public static partial class Const
{
    /// <summary>Every general setting: the id of its row in generalSettings.json, and the value to use when that row is missing.</summary>
    public static partial class Settings
    {
        public static readonly Key.ForStringValue BalanceVersion = new("setting.balanceVersion", "Before 16.08.22");
        public static readonly Key.ForIntValue IncomeIntervalSeconds = new("setting.incomeIntervalSeconds", 5);
        public static readonly Key.ForIntValue CryptalsPerLevel = new("setting.CryptalsPerLevel", 6);
        /// <summary>
        /// Const.Values does not read this key. Its hourly figure stays at 3600 / 5 = 720 cycles,
        /// while cycles of the fallback length would give 3600 / 6 = 600.
        /// </summary>
        public static readonly Key.ForIntValue SecondsRealTimeInCycle = new("setting.SecondsRealTimeInCycle", 6);
        /// <summary>
        /// A plain double in minutes, so the reader has to convert it; a ForMinutesValue would
        /// yield a TimeSpan.
        /// </summary>
        public static readonly Key.ForDoubleValue PassiveIncomeCapMinutes = new("setting.PassiveIncomeCapMinutes", 10);
        public static readonly Key.ForIntValue NumberOfGoals = new("setting.numberofgoals", 3);
        /// <summary>
        /// An int and not a bool, so the fallback -1 stays distinct from a 0 or 1 in the table.
        /// </summary>
        public static readonly Key.ForIntValue ShouldReset = new("reset.shouldReset", -1);
        /// <summary>
        /// 1 is the neutral factor: a product with it keeps its value, here and for the timer
        /// below.
        /// </summary>
        public static readonly Key.ForDoubleValue RVHealthBoostMultiplier = new("setting.RVHeaBoostMultiplier", 1);
        public static readonly Key.ForDoubleValue RVHealthBoostTimerMultiplier = new("setting.RVHeaBoostTimerMultiplier", 1);
        public static readonly Key.ForDoubleValue CryptalsResetMultiplier = new("reset.cryptalsMultiplier", 0.7);
        public static readonly Key.ForIntValue CryptalsForRateWindowOpened = new("rateWindow.cryptalsReward.onOpen", 5);
        public static readonly Key.ForIntValue CryptalsForRatingApp = new("rateWindow.cryptalsReward.onReviewed", 10);
        public static readonly Key.ForDoubleValue RateRewardPauseSeconds = new("rateWindow.pauseToGrantRewardSeconds", 60);
        public static readonly Key.ForDoubleValue DronePremiumDiscount = new("drone.premium.discount", 0.1);
        /// <summary>
        /// The id calls this a fraction: 0.89 stands for 89 percent, so a row with 89 would be a
        /// hundred times too large.
        /// </summary>
        public static readonly Key.ForDoubleValue DroneMaxHealth = new("drone.healthMaxFraction", 0.89);
        public static readonly Key.ForDoubleValue DroneMaxHappiness = new("drone.happinessMaxFraction", 0.89);
        public static readonly Key.ForDoubleValue DroneFirstMaxHealth = new("drone.first.healthMaxFraction", 0.4);
        public static readonly Key.ForDoubleValue DroneFirstMaxHappiness = new("drone.first.happinessMaxFraction", 0.4);
        public static readonly Key.ForDoubleValue DroneMoneyMultiplier = new("drone.moneyBooster.multiplier", 0.4);
        public static readonly Key.ForDoubleValue DroneMoneyTimeSeconds = new("drone.moneyBooster.timeSeconds", 120);
        public static readonly Key.ForIntValue DroneHideTimeSeconds = new("drone.hideTimeSeconds", 20);
        public static readonly Key.ForIntValue DroneShowTimeSeconds = new("drone.showTimeSeconds", 15);
        /// <summary>
        /// Counted in cycles, not seconds: with the fallback of SecondsRealTimeInCycle, 60 cycles
        /// take 60 * 6 = 360 seconds.
        /// </summary>
        public static readonly Key.ForIntValue DroneBoosterMinTimeCycles = new("drone.booster.minTimeCycles", 60);
        /// <summary>
        /// Without a row the reader gets the literal word "fallback" and neither null nor an empty
        /// text, so a check for empty does not catch that case.
        /// </summary>
        public static readonly Key.ForStringValue MultOfferRewardId = new("setting.multOffer.rewardId", "fallback");

        public static class Drone
        {
            /// <summary>
            /// The field's name gives no unit, but the id does: 4 means four seconds.
            /// </summary>
            public static readonly Key.ForIntValue MaxInactive = new("drone.MiniGame.maxWaitStartSeconds", 4);
        }

        public static class WelcomeBack
        {
            public static readonly Key.ForIntValue TrippleIncomePrice = new("setting.welcomeBack.trippleMoneyCryptalPrice", 100);
        }

        public static class Quest
        {
            /// <summary>
            /// Both durations are in seconds; the fallbacks are one minute here and ten minutes for
            /// the long quest.
            /// </summary>
            public static readonly Key.ForDoubleValue ShortQuestDurationSeconds = new("quests.shortQuest.durationSeconds", 60);
            public static readonly Key.ForDoubleValue LongQuestDurationSeconds = new("quests.longQuest.durationSeconds", 600);
            /// <summary>
            /// The number in the field's name is the tier, which the id spells out. This class has
            /// no key for the first tier.
            /// </summary>
            public static readonly Key.ForDoubleValue AdRewardFor_2_Tier = new("quests.adRewardBoost.SecondTier", 2);
            public static readonly Key.ForDoubleValue AdRewardFor_3_Tier = new("quests.adRewardBoost.ThirdTier", 2);
            public static readonly Key.ForDoubleValue AdRewardFor_4_Tier = new("quests.adRewardBoost.ForthTier", 2);
        }

        public static class TutorialQuest
        {
            /// <summary>
            /// The ids have no tutorial prefix, so search the table for "shortGoals" and
            /// "longGoals".
            /// </summary>
            public static readonly Key.ForIntValue MaxShortGoals = new("shortGoals.maxCount", 3);
            public static readonly Key.ForIntValue MaxLongGoals = new("longGoals.maxCount", 1);
        }

        public static class TimeSkip
        {
            /// <summary>
            /// Converts to double although it is named an id; a comparison with an int works
            /// because the int is widened.
            /// </summary>
            public static readonly Key.ForDoubleValue JobIdRequired = new("timeskip.jobIdRequired", 2);
            /// <summary>
            /// In minutes, whereas RefreshTimeSeconds and the skip times below are in seconds: 30
            /// here is 1800 seconds.
            /// </summary>
            public static readonly Key.ForDoubleValue WelcomeBackPause = new("setting.welcomeBackShowPauseMinutes", 30);
            public static readonly Key.ForIntValue MaxTimeSkipsForCryptals = new("timeskip.cryptalTimeSkip.amount", 3);
            /// <summary>
            /// The prefix is "timeSkip" here but "timeskip" in the key above; keep each spelling,
            /// since the id has to match its row.
            /// </summary>
            public static readonly Key.ForIntValue CryptalTimeSkipPrice = new("timeSkip.cryptalTimeSkip.price", 3);
            public static readonly Key.ForIntValue AdTimeSkipMax = new("timeskip.videoTimeSkip.amount", 3);
            public static readonly Key.ForIntValue RefreshTimeSeconds = new("timeskip.refreshTimeSeconds", 600);
            public static readonly Key.ForLongValue CryptalSkipTimeSeconds = new("timeSkip.cryptalTimeSkip.timeSeconds", 30);
            public static readonly Key.ForLongValue VideoSkipTimeSeconds = new("timeSkip.videoTimeSkip.timeSeconds", 30);

            public static class AutoShowConditions
            {
                /// <summary>
                /// Joined to the ids below at compile time, so changing it moves all three keys to
                /// other rows. The first id becomes "timeskip.showTrigger.moneyBelowMoneyTime".
                /// </summary>
                public const string SHOW_TRIGGER = "timeskip.showTrigger.";
                public static readonly Key.ForLongValue MoneyBelowIncomePerCycle = new(SHOW_TRIGGER + "moneyBelowMoneyTime", 10);
                public static readonly Key.ForIntValue AdChargesAbove = new(SHOW_TRIGGER + "adChargesAbove", 1);
                public static readonly Key.ForIntValue TimeSkipsAbove = new(SHOW_TRIGGER + "timeSkipsAbove", 1);
            }
        }

        public static class Default
        {
            public static readonly Key.ForDoubleValue DefaultHealth = new("setting.defHealth", 2);
            public static readonly Key.ForDoubleValue DefaultHappiness = new("setting.defHappiness", 2);
        }

        public static class Ads
        {
            /// <summary>
            /// A bare string and not a setting key: it has no fallback and no conversion.
            /// </summary>
            public const string Charge = "adCharge";
            public static readonly Key.ForIntValue ChargesRestoreAmount = new("adCharges.restoreAmount", 2);
            public static readonly Key.ForIntValue ChargesCryptalPrice = new("adCharges.cryptalPrice", 2);
            /// <summary>
            /// Same fallback as ChargesStartingValue: without either row the start equals the
            /// maximum.
            /// </summary>
            public static readonly Key.ForIntValue ChargesMax = new("adCharges.max", 2);
            public static readonly Key.ForIntValue ChargesRechargeSeconds = new("adCharges.rechargeTimeSeconds", 2);
            public static readonly Key.ForIntValue ChargesStartingValue = new("adCharges.startingValue", 2);
        }

        public static class Career
        {
            public static readonly Key.ForDoubleValue MultiplierButtonMultiplier = new("career.multiplyButton.multiplier", 10);
            public static readonly Key.ForIntValue MultiplyCruptalPrice = new("career.multiplyButton.cryptalPrice", 2);
        }

        public static class Achievements
        {
            /// <summary>
            /// Only the text "true", in any letter case, turns this on. A row with 1 reads as false
            /// even though the fallback is true.
            /// </summary>
            public static readonly Key.ForBooleanValue HideFacesWhenAchivementIsLocked = new("achievements.hideFacesWhenLocked", true);
            public static readonly Key.ForIntValue MaleNamesCount = new("achievements.maleNames.Count", 3);
            public static readonly Key.ForIntValue MaleSurnamesCount = new("achievements.maleSurnames.Count", 3);
            public static readonly Key.ForIntValue FemaleNamesCount = new("achievements.femaleNames.Count", 3);
            public static readonly Key.ForIntValue FemaleSurnamesCount = new("achievements.femaleSurnames.Count", 3);
        }

        public static class InvestGoals
        {
            public static readonly Key.ForIntValue MaxSkipsBeforeCompletion = new("goals.maxSkipsBeforeCompleteNow", 3);
            public static readonly Key.ForBooleanValue AllowFailingMoneyInvestments = new("investGoals.CanFailMoneyInvestment", true);
            /// <summary>
            /// The row holds minutes as a number, while the fallback is already a TimeSpan: a row
            /// with 5 gives the same 00:05:00.
            /// </summary>
            public static readonly Key.ForMinutesValue QuestCompletionThreshold =
                new("investGoals.completionThresholdMinutes", TimeSpan.FromMinutes(5));
            public static readonly Key.ForIntValue LevelRequired = new("investGoals.levelRequired", 3);
            public static readonly Key.ForDoubleValue MaxBalanceFracton = new("investGoals.maxBalanceFraction", 0.5);
            /// <summary>
            /// The chances are on another scale than the fractions below: 30, 60 and 90 against
            /// 0.5.
            /// </summary>
            public static readonly Key.ForDoubleValue MoneySuccessLow = new("investGoals.money.successChance.lowInvest", 30);
            public static readonly Key.ForDoubleValue MoneySuccessMid = new("investGoals.money.successChance.midInvest", 60);
            public static readonly Key.ForDoubleValue MoneySuccessMax = new("investGoals.money.successChance.maxInvest", 90);
            /// <summary>
            /// Without rows the three fractions are equal, so the tiers get different sizes only
            /// from the table.
            /// </summary>
            public static readonly Key.ForDoubleValue MinInvestFraction = new("investGoals.lowInvest.fraction", 0.5);
            public static readonly Key.ForDoubleValue MidInvestFraction = new("investGoals.midInvest.fraction", 0.5);
            public static readonly Key.ForDoubleValue MaxInvestFraction = new("investGoals.maxInvest.fraction", 0.5);
            public static readonly Key.ForDoubleValue TimerMultForMaxInvest = new("investGoals.money.timerMult.maxInvest", 0.5);
            public static readonly Key.ForDoubleValue TimerMultForMidInvest = new("investGoals.money.timerMult.midInvest", 0.5);
            public static readonly Key.ForDoubleValue TimerMultForMinInvest = new("investGoals.money.timerMult.lowInvest", 0.5);
            public static readonly Key.ForDoubleValue MoneyRewardMaxInvestMult = new("investGoals.money.rewardMult.maxInvest", 2);
            /// <summary>
            /// The float literal is widened to double, which gives about 1.39999998 and not exactly
            /// 1.4, so compare it with a tolerance. The 1.1f below behaves alike.
            /// </summary>
            public static readonly Key.ForDoubleValue MoneyRewardMidInvestMult = new("investGoals.money.rewardMult.midInvest", 1.4f);
            public static readonly Key.ForDoubleValue MoneyRewardLowInvestMult = new("investGoals.money.rewardMult.lowInvest", 1.1f);
        }

        public static class MainMenu
        {
            public static readonly Key.ForDoubleValue Show_Time_Seconds = new("mainmenu.offer.showTimeSeconds", 10);
            public static readonly Key.ForDoubleValue Offer_HideTimeSeconds = new("mainmenu.offer.hideTimeSeconds", 10);
        }

        public static class CrossPromo
        {
            /// <summary>
            /// The alias Promo is needed because this nested class hides the other CrossPromo
            /// within Settings. Each list comes from a JSON array with one element for each
            /// prototype.
            /// </summary>
            public static readonly Key.ForListValue<Promo.Supplier.Prototype> SupplierPrototypes = new("crosspromo.supplier", []);
            public static readonly Key.ForListValue<Promo.Receiver.Prototype> ReceiverPrototypes = new("crosspromo.receiver", []);
        }

        public static class RvOffer
        {
            public static readonly Key.ForDoubleValue TimePauseSeconds = new("rvOffer.timePauseSeconds", 10);
        }

        public static class PortraitGenerator
        {
            /// <summary>
            /// Heads and glasses are arrays of strings, haircuts arrays of HaircutData. The
            /// fallbacks are empty, so code that picks an entry has to handle a list of length
            /// zero.
            /// </summary>
            public static readonly Key.ForListStringValue MaleHeads = new("portraitGenerator.male.heads", []);
            public static readonly Key.ForListHaircutValue MaleHaircuts = new("portraitGenerator.male.haircuts", []);
            public static readonly Key.ForListStringValue MaleGlasses = new("portraitGenerator.male.glasses", []);
            public static readonly Key.ForListStringValue FemaleHeads = new("portraitGenerator.female.heads", []);
            public static readonly Key.ForListHaircutValue FemaleHaircuts = new("portraitGenerator.female.haircuts", []);
            public static readonly Key.ForListStringValue FemaleGlasses = new("portraitGenerator.female.glasses", []);
        }
    }
}

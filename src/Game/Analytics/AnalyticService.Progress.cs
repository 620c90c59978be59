/*
 * Reports the player's progress: character, career, boosters, goals, quests, stories and
 * achievements. A typical method wraps its arguments in named parameters and calls Send, which
 * counts the event under its key. Time skips and investment goals call CountAndSend with a counter
 * of their own instead. Parameter names differ in case between events, such as "ID" and "id", and
 * they are part of what the sinks receive.
 */
using Game.Screens.Features.PhotoFeed;
using Game.Screens.Features.TimeSkip;
using static Game.Analytics.AnalyticKeys;

namespace Game.Analytics;

public sealed partial class AnalyticService
{
    public void LogCharSelected(bool isBoy) => Send(CharSelected, ("Gender", isBoy ? "Boy" : "Girl"));
    /// <summary>
    /// EventParameters turns an enum value into its name, so renaming a member of CompanyType
    /// changes the data that is sent. The same holds for the other enum arguments here.
    /// </summary>
    public void LogCareerSelected(CompanyType companyType) => Send(CareerSelected, ("CompanyType", companyType));
    public void LogGameStarted() => Send(GameStarted);
    public void LogCharLevelGained(int level) => Send(CharLevelGained, ("Level", level));
    public void LogTutorialStep(string id) => Send(AnalyticKeys.TutorialStep, ("ID", id));
    public void LogTutorialCompleted() => Send(TutorialCompleted);

    public void LogCharNameAssigned(string name, bool uniqueNameSelected) =>
        Send(CharNameAssigned, ("Name", name), ("UniqNameSelected", uniqueNameSelected));

    public void LogJobAccepted(string id) => Send(JobAccepted, ("ID", id));
    public void LogSkillCryptoBoost(string skillId) => Send(SkillCryptoBooster, ("SkillId", skillId));
    public void LogHealthBoosterPurchased(string id, int tier) => Send(HealthBoosterPurchased, ("ID", id), ("Tier", tier));
    public void LogHappinessBoosterPurchased(string id, int tier) => Send(HappinessBoosterPurchased, ("ID", id), ("Tier", tier));
    public void LogPremiumBoosterPurchased(string id) => Send(PremiumBoosterPurchased, ("ID", id));
    public void LogDocOfferClosed(BackToTheFuturePopupView.CloseType result) => Send(DocOfferClosed, ("result", result));

    public void LogSkillPurchased(string id, string jobId, int tier, int skillLevel) =>
        Send(SkillPurchased, ("ID", id), ("Tier", tier), ("Level", skillLevel));

    public void LogRespectBoosterPurchased(RespectBoosterType type, int tier) =>
        Send(RespectBoosterPurchased, ("RBType", type), ("RBTier", tier));

    public void LogIncomeCryptoBoost(long cryptoBalance, bool boostSuccessful) =>
        Send(IncomeCryptoBoost, ("CryptoBalance", cryptoBalance), ("Boosted", boostSuccessful));

    /// <summary>
    /// Counts each kind of skip apart. The counter rises before the common parameters are built, so
    /// the third skip of type Ad already carries 3 in RVTimeTravelActivated. The skip_no parameter
    /// comes from the caller and is independent of that counter.
    /// </summary>
    public void LogTimeTravelActivated(TimeSkipType skipType, int skipNum) =>
        CountAndSend(GetSaveKeyFor(skipType), TimeTravel, EventParameters.Of(("type", skipType), ("skip_no", skipNum)));

    /// <summary>
    /// Ordinary goals are counted by event, over all ids, unlike the investment goals below.
    /// </summary>
    public void LogGoalAccepted(string id) => Send(GoalAccepted, ("ID", id));
    public void LogGoalRewardCollected(string id) => Send(GoalRewardCollected, ("ID", id));
    public void LogGoalListResetManually() => Send(GoalListResetManually);
    public void LogQuestStarted(string questId) => Send(QuestStarted, ("QuestId", questId));
    public void LogQuestCompleted(string questId) => Send(QuestCompleted, ("QuestId", questId));
    public void LogQuestRewardClaimed(string questId) => Send(QuestRewardCollected, ("QuestId", questId));

    /// <summary>
    /// The flag is sent as a bool under the same name as for investment goals.
    /// </summary>
    public void LogGoalTimerExpedited(string id, bool rvGoalTimerSpeedUp) =>
        Send(GoalTimerExpedited, ("ID", id), ("RVGoalTimerSpeedUp", rvGoalTimerSpeedUp));

    /// <summary>
    /// The balance is an extra parameter of this event and follows the three that SendInvestment
    /// sets.
    /// </summary>
    public void LogInvestmentGoalAccepted(string id, OxaStatType currency, InvestRiskRate rate, double currentBalance) =>
        SendInvestment(InvestmentGoal.Accepted, id, currency, rate, ("currentBalance", currentBalance));

    public void LogInvestmentGoalTimerExpedited(string id, OxaStatType currency, InvestRiskRate rate, bool rvGoalTimerSpeedUp) =>
        SendInvestment(InvestmentGoal.TimerExpedited, id, currency, rate, ("RVGoalTimerSpeedUp", rvGoalTimerSpeedUp));

    public void LogInvestmentGoalRewardCollected(string id, OxaStatType currency, InvestRiskRate rate) =>
        SendInvestment(InvestmentGoal.RewardCollected, id, currency, rate);

    public void LogWoolbookOpened() => Send(WoolbookOpened);
    public void LogAchievementCompleted(string id) => Send(AchievementCompleted, ("id", id));
    public void LogStoryAppeared(string id) => Send(StoryAppeared, ("id", id));
    public void LogStoryViewed(string id, WoolbookStoryTypedView.OpenType source) => Send(StoryViewed, ("id", id), ("source", source));
    public void LogStoryOptionSelected(string storyId, string optionId) => Send(StoryOptionSelected, ("id", storyId), ("option", optionId));

    /// <summary>
    /// Builds the parameters that investment events share, then appends the extra ones; an extra
    /// entry with the same name would replace the shared value. The goal's id is the counter, so
    /// the events of one goal add up: accepting, expediting and collecting a new goal once each
    /// leaves its counter at 3. The event itself is still sent under the key of the token.
    /// </summary>
    private void SendInvestment(
        EventKeyTokens token, string id, OxaStatType currency, InvestRiskRate rate, params ReadOnlySpan<(string, object?)> more) =>
        CountAndSend(id, token, EventParameters.Of(("id", id), ("currency", currency), ("investment", rate)).With(more));
}

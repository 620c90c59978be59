namespace Game.Monetization.Ads;

/// <summary>The places in the game that ask for a rewarded video.</summary>
public static class AdPlacement
{
    public const string DoubleMoneyTimeUponReturn = nameof(DoubleMoneyTimeUponReturn);
    public const string BoostHealthUponReturn = nameof(BoostHealthUponReturn);
    public const string BoostHappinessUponReturn = nameof(BoostHappinessUponReturn);
    public const string BoostHealthIngame = nameof(BoostHealthIngame);
    public const string BoostHappinessIngame = nameof(BoostHappinessIngame);
    public const string RVHapBoostMultiplier = nameof(RVHapBoostMultiplier);
    public const string RVHeaBoostMultiplier = nameof(RVHeaBoostMultiplier);
    public const string RVHapBoostTimerMultiplier = nameof(RVHapBoostTimerMultiplier);
    public const string RVHeaBoostTimerMultiplier = nameof(RVHeaBoostTimerMultiplier);
    public const string RVGoalTimerSpeedUp = nameof(RVGoalTimerSpeedUp);
    public const string GoalListResetManually = nameof(GoalListResetManually);
    public const string RVOfferCryptals = nameof(RVOfferCryptals);
    public const string RVOfferMoney = nameof(RVOfferMoney);
    public const string RVOfferRespect = nameof(RVOfferRespect);
    public const string RVOfferOvertime = nameof(RVOfferOvertime);
    public const string TimeSkip = nameof(TimeSkip);
    public const string RVGetSkill = nameof(RVGetSkill);
    public const string RVInvestmentGoalTimerSpeedUp = nameof(RVInvestmentGoalTimerSpeedUp);
    public const string RVDocSpecialOffer = nameof(RVDocSpecialOffer);
    public const string StoriesOption = nameof(StoriesOption);
    public const string GoalRewardDouble = nameof(GoalRewardDouble);

    /// <summary>The placement of a video that pays this reward.</summary>
    public static string? GetAdContentType(IReward? reward)
    {
        if (reward is null) Log.Error($"{nameof(IReward)} is null");
        return reward switch
        {
            CryptalsRewardSpreaded => RVOfferCryptals,
            MoneyRewardSpreaded => RVOfferMoney,
            RespectRewardSpreaded => RVOfferRespect,
            MoneyBoosterReward => RVOfferOvertime,
            HealthFractionReward => BoostHealthIngame,
            HappinessFractionReward => BoostHappinessIngame,
            _ => reward?.GetType().Name,
        };
    }
}

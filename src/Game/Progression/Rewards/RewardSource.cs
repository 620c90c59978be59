namespace Game.Progression.Rewards;

/// <summary>What a reward is granted for. Boosters remember it, so the numbers are part of the save.</summary>
public enum RewardSource
{
    Unknown = 0,
    WoolbookStory = 1,
    Premium = 2,
    Ads = 3,
    Shop = 4,
    Invest = 5,
    Quest = 6,
    Offer = 7,
    SkillUpgrade = 8,
    IAP = 9,
    Happiness = 10,
    Health = 11,
    CrossPromo = 12,
    Drone = 13,
    Achivement = 14,
}

namespace Game.Economy.Career;

/// <summary>The levels, prices and income bonuses of all skills. The streams carry skill ids.</summary>
public interface ISkillService : IService
{
    Observable<string> OnSkillUpdated { get; }
    Observable<string> OnSkillUpdatedMax { get; }

    /// <summary>A multiplier was bought.</summary>
    Observable<string> OnSkillEnhanced { get; }

    bool TutorialAllowsSkillInteraction { get; }
    ReadOnlyReactiveProperty<bool> DisableSkillPurchase { get; }

    IReadOnlyList<SkillPrototype> GetSkillPrototypesBy(string jobId);
    SkillState? GetStateBy(string id);

    /// <summary>The price of the next level.</summary>
    double GetSkillPrice(string id);

    bool IsSkillUpgradePossible(string id, bool bypassPrice = false);

    /// <summary>Whether the skill has a level left and the money is enough for it.</summary>
    bool IsNeedMoneyForSkillUpgrade(SkillPrototype skill);

    /// <param name="bypassPrice">Also buys the skill for a player with too little money, and takes what there is.</param>
    void BuySkill(string id, bool bypassPrice = false);

    /// <summary>Grants a level without payment.</summary>
    void UpgradeSkill(string id);

    /// <summary>Sets the skill's multiplier for cryptals; false when there are too few.</summary>
    bool TryMultiplySkill(string id, float multiplier, int cryptalPrice);

    bool IsSkillMaxed(string id);
    bool IsAllSkillResearchBy(string jobId);

    /// <summary>What the skills of all jobs add to the income, as a share of the base income.</summary>
    double GetTotalSkillsBonus();

    double GetTotalSkillBonusBy(string id);
    string GetTotalSkillBonusStringBy(string id);

    /// <summary>
    /// The share by which the income rises when this skill gets a multiplier. It is lower than the skill's own bonus suggests, because the
    /// bonuses of all skills are added up.
    /// </summary>
    double GetIncomeGainOfMultiplying(string id, double multiplier);

    /// <summary>The same for the skill's next level.</summary>
    double GetIncomeGainOfNextLevel(string id);

    float GetSkillProgress(string id);
    string GetSkillProgressText(string id);
}

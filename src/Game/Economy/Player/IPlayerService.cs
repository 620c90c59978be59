namespace Game.Economy.Player;

/// <summary>The character: profile, health and happiness, knowledge, respect and level. A positive rate or delta is a decline.</summary>
public interface IPlayerService : IService
{
    /// <summary>Incremented with every change, so that views refresh.</summary>
    ReadOnlyReactiveProperty<int> Version { get; }

    Gender Gender { get; set; }

    /// <summary>The name exactly as the player typed it. Windows show <see cref="DisplayName"/>.</summary>
    string Name { get; set; }

    /// <summary>The name without blanks around it, or the suggested one if nothing else is left.</summary>
    string DisplayName { get; }

    /// <summary>The name that the game suggests for the selected character.</summary>
    string SuggestedName { get; }

    CompanyType CompanyType { get; set; }
    bool IsCharacterCreated { get; }

    ReactiveProperty<double> Knowledge { get; }
    ReactiveProperty<double> Respect { get; }
    Observable<double> OnKnowledgeAdded { get; }
    Observable<double> OnRespectAdded { get; }

    /// <summary>Rises with respect, by one for each level-up popup that is shown. Lost respect does not lower it.</summary>
    ReadOnlyReactiveProperty<int> Level { get; }

    Observable<int> LevelGained { get; }
    LevelsData LevelsData { get; set; }
    LevelPrototype LevelPrototype { get; }

    /// <summary>Null at the highest level.</summary>
    LevelPrototype? NextLevelPrototype { get; }

    int CryptalsPerLevel { get; }
    bool StatisticForLevelViewed { get; set; }

    PlayerStat HealthStat { get; }
    PlayerStat HappinessStat { get; }

    /// <summary>Whether the level is on display.</summary>
    ReadOnlyReactiveProperty<bool> SecondJobReached { get; }

    bool MoneyTimeDetailsEnabled { get; }
    ReadOnlyReactiveProperty<bool> HappinessToggleEnabled { get; }

    /// <summary>Marks the character as created.</summary>
    void Activate();

    void AddKnowledge(double amount);
    void AddRespect(int amount);

    /// <summary>The stat that boosters of this type act on, if any.</summary>
    PlayerStat? Get(BoosterType type);

    PlayerStat? GetStat(CohortType type);
    double GetStatEfficiency(CohortType type);
    double GetStatEfficiency(CohortType type, double value);

    void EnableStatDecline();
    void EnableHealthDecline();
    void EnableHappinessDecline();
    void UpdateStatChangePerCycle();
    void ApplyStatsChange(double healthDelta, double happinessDelta);

    double GetDeclineRate(CohortType type, int cycles);
    double GetDeclineRatePerHour(CohortType type);

    /// <summary>Happiness lost in a cycle at that level; negative if it rises.</summary>
    double GetHappinessDeclineRate(int level);

    /// <summary>Health lost in a simulated cycle at the given game time in ticks.</summary>
    double CalculateHealthDeclineRate(MoneyGeneratorBoosterSave boosters, long time);

    /// <summary>Happiness lost in a simulated cycle at the given game time in ticks and the given health.</summary>
    double CalculateHappinessDeclineRate(MoneyGeneratorBoosterSave boosters, long time, double health);

    string GetStatDeclineRateString(CohortType type, bool withTime, bool withIcon);

    /// <param name="level">-1 for the level that belongs to the player's respect.</param>
    string GetHappinessDeclineRateString(bool withTime, bool withIcon, int level = -1);

    string GetHappinessDeclineRateCurrentLevel();

    /// <summary>The value as a percentage of the maximum of the stat that <paramref name="type"/> acts on.</summary>
    string GetStatPercentageText(double value, BoosterType type);
}

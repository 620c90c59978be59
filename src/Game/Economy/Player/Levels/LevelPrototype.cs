namespace Game.Economy.Player.Levels;

/// <summary>A row of the table "level".</summary>
public sealed record LevelPrototype : IId
{
    public string ID { get; init; } = null!;
    public int Level { get; init; }

    /// <summary>The respect at which the player reaches the level.</summary>
    public double CharLevelReq { get; init; }

    public double PotMaxHealth { get; init; }
    public double PotMaxHappiness { get; init; }

    /// <summary>Happiness lost in an income cycle, before multipliers.</summary>
    public double HappinessDeclineRate { get; init; }

    public double GetMaxValue(CohortType type)
    {
        if (type is CohortType.health or CohortType.happiness) return type == CohortType.health ? PotMaxHealth : PotMaxHappiness;

        Log.Error(TwLog.CaseNotImplemented(type, "MaxValueByLevel"));
        return 0;
    }
}

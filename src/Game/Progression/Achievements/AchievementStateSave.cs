namespace Game.Progression.Achievements;

/// <summary>The state of an achievement. Saved as its number.</summary>
public enum AchievementStatus
{
    InProgress = 0,
    Completed = 1,
}

/// <summary>A saved achievement with its person.</summary>
public record AchievementStateSave : IId, ISnapshot
{
    public string ID { get; init; } = "";

    public AchievementStatus Status { get; init; }

    public double Progress { get; init; }

    /// <summary>A plain name, shown only when there is no <see cref="FullName"/>.</summary>
    public string? Name { get; init; }

    public FullName? FullName { get; init; }

    public PortraitData? PortraitData { get; init; }

    public DateTime ReceivedTime { get; init; }

    // Part of the file's format, never set: names are saved as keys, and the service remembers what it has paid.
    public SystemLanguage Language { get; init; }

    public bool RewardGifted { get; init; }
}

/// <summary>A saved <see cref="ReachMaxStatFromMinAchievement"/>.</summary>
public sealed record ReachMaxStatFromMinAchievementSave : AchievementStateSave
{
    public bool WasAtMin { get; init; }
}

/// <summary>All saved achievements.</summary>
public sealed record AchievementsServiceSave
{
    public List<AchievementStateSave> Saves { get; init; } = [];
}

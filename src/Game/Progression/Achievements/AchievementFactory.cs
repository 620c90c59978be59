namespace Game.Progression.Achievements;

/// <summary>Makes achievements from the class names that the table gives.</summary>
public interface IAchievementFactory
{
    /// <summary>Null, with an error in the log, for an unknown name.</summary>
    AchievementStateBase? Create(string name);
}

/// <inheritdoc cref="IAchievementFactory"/>
public sealed class AchievementFactory : IAchievementFactory
{
    public AchievementStateBase? Create(string name) => DiFactory<AchievementStateBase>.Create(name);
}

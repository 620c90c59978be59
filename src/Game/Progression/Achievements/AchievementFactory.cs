namespace Game.Progression.Achievements;

/// <summary>Creates achievements from the class names in the table.</summary>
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

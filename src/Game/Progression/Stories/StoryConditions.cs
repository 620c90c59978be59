namespace Game.Progression.Stories;

/// <summary>Holds once an answer has unlocked the trigger of that name.</summary>
public sealed class TriggerUnlocked(IStoriesService stories) : IStoryCondition
{
    public bool IsMet(ConditionJsonPrototype condition) => stories.IsTriggerUnlocked(condition.Value);
}

/// <summary>Holds once the story of that id was answered, or a trigger of that name was unlocked.</summary>
public sealed class StoryCompleted(IStoriesService stories) : IStoryCondition
{
    public bool IsMet(ConditionJsonPrototype condition) =>
        stories.IsCompleted(condition.Value) || stories.IsTriggerUnlocked(condition.Value);
}

/// <summary>Holds while one of the player's values is at least the whole number of the condition.</summary>
public abstract class NumberReached(SpriteName sprite, Func<double> current) : IStoryCondition
{
    public bool IsMet(ConditionJsonPrototype condition)
    {
        if (long.TryParse(condition.Value, out var needed)) return current() >= needed;
        TwLog.ChillLogger.LogErrorOnce($"stories.json: '{condition}' never holds; give it a whole number", $"{condition}");
        return false;
    }

    public StoryConditionInfo GetInfo(ConditionJsonPrototype condition) =>
        new() { ConditionSprite = sprite, IsMet = IsMet(condition), Value = condition.Value.ToDouble().ToShortOxaString() };
}

/// <summary>Holds from an amount of respect on.</summary>
public sealed class RespectReached(IPlayerService player) : NumberReached(Const.RichSprites.RESPECT, () => player.Respect.Value);

/// <summary>Holds from a level on.</summary>
public sealed class LevelReached(IPlayerService player) : NumberReached(Const.RichSprites.LEVEL, () => player.Level.CurrentValue);

/// <summary>Holds while health or happiness is at least a part of its maximum.</summary>
public abstract class FractionReached(OxaStatType type, PlayerStat stat) : IStoryCondition
{
    public bool IsMet(ConditionJsonPrototype condition) => condition.Value.ToFloat() <= stat.Fraction;

    public StoryConditionInfo GetInfo(ConditionJsonPrototype condition) => new()
    {
        ConditionSprite = Const.RichSprites.GetSpriteName(type),
        IsMet = IsMet(condition),
        Value = (condition.Value.ToDouble() * 100).ToShortOxaString() + "%",
    };
}

/// <summary>Holds from a health on.</summary>
public sealed class HealthReachedFraction(IPlayerService player) : FractionReached(OxaStatType.Health, player.HealthStat);

/// <summary>Holds from a happiness on.</summary>
public sealed class HappinessReachedFraction(IPlayerService player) : FractionReached(OxaStatType.Happiness, player.HappinessStat);

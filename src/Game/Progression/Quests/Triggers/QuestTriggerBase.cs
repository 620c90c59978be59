namespace Game.Progression.Quests.Triggers;

/// <summary>The condition under which a quest may be started, with the texts of its requirement line.</summary>
public abstract partial class QuestTriggerBase
{
    /// <summary>Whether <see cref="Value"/> shows the player's progress.</summary>
    public virtual bool HasProgression => false;

    public virtual string Desc => GetType().Name;

    public virtual string Value => "";

    /// <summary>A rich-text sprite, or "".</summary>
    public virtual string Icon => "";

    public virtual void Init(object? value) { }

    public abstract bool CheckCondition();

    /// <summary>Signals whenever the condition may have changed.</summary>
    public abstract Observable<Unit> Bind();
}

/// <summary>A trigger in a table: its class name, and the value for <see cref="QuestTriggerBase.Init"/>.</summary>
public sealed partial record QuestTriggerPrototype(string Type, object? Value);

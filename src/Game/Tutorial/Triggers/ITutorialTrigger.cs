namespace Game.Tutorial.Triggers;

/// <summary>One condition for a tutorial or a step to begin.</summary>
public interface ITutorialTrigger
{
    /// <summary>Reads the settings of the trigger; throws when they cannot be used.</summary>
    void Initialize(TutorialTriggerPrototype prototype);

    bool CheckStart();

    /// <summary>Signals whenever the condition may have changed.</summary>
    Observable<Unit> Bind();
}

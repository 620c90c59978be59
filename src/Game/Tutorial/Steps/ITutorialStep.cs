using System.Collections;

namespace Game.Tutorial.Steps;

/// <summary>One stage of a tutorial. An attempt calls <see cref="OnEnter"/>, <see cref="OnExecute"/> and <see cref="OnExit"/>.</summary>
public interface ITutorialStep
{
    TutorialStepPrototype Prototype { get; }

    /// <summary>Whether the last attempt finished the step; otherwise it is attempted again.</summary>
    bool IsDone { get; }

    /// <summary>Whether the step has triggers and they hold, but none of its targets is on the screen.</summary>
    bool MissesTargets { get; }

    void Initialize(TutorialStepPrototype prototype, ITutorialConditionFactory conditions);

    /// <summary>Whether one of the step's targets is on the screen and all its triggers hold.</summary>
    bool CheckToStart();

    void OnEnter();

    IEnumerator OnExecute(ITutorialView? view);

    void OnExit();

    /// <summary>Raises the events that the step has not raised yet, without showing anything.</summary>
    void Skip();
}

namespace Game.Tutorial;

/// <summary>Runs the tutorials, one at a time, and knows which of them are finished.</summary>
public interface ITutorialService
{
    bool TutorialIsRun { get; }

    /// <summary>The id of the running or cancelled tutorial; "" after one has ended.</summary>
    string TutorialInProgress { get; }

    /// <summary>Whether a step's overlay is on the screen. Windows cannot be closed then.</summary>
    bool TutorialIsOverlaying { get; }

    /// <summary>Whether the overlay keeps windows from being closed. Only a highlighted close button works.</summary>
    bool BlocksClosing { get; }

    /// <summary>The id of each tutorial that starts.</summary>
    Observable<string> TutorialRunSubject { get; }

    /// <summary>The id of each tutorial that ends as finished.</summary>
    Observable<string> TutorialEndSubject { get; }

    Observable<Unit> TutorialCancelSubject { get; }

    /// <summary>The id of each step that is done.</summary>
    Observable<string> TutorialStepCompleted { get; }

    bool IsFinished(string tutorialId);

    /// <summary>Starts the tutorial, unless it is unknown or one is running.</summary>
    void TryStartTutorial(string id);

    /// <summary>Stops the running tutorial without finishing it. It starts again from the beginning when its triggers next hold.</summary>
    void CancelTutorial();
}

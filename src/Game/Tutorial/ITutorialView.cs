using System.Collections;

namespace Game.Tutorial;

/// <summary>The overlay of one attempt at a step. It blocks all input from its creation until it is filled.</summary>
public interface ITutorialView
{
    /// <summary>Fires when a button was pressed or the time ran out. The step listens before it fills the view.</summary>
    Observable<bool> Result { get; }

    IEnumerator FillAsync(TutorialStepPrototype step);

    /// <summary>Ends the stage in good order; a control that was taken over now does what the player pressed it for.</summary>
    IEnumerator OnHide();

    /// <summary>Hands back whatever the view still holds and destroys it, at any moment of its life.</summary>
    void Unload();
}

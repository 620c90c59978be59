using System.Collections;

namespace Game.Tutorial;

/// <summary>The overlay of one attempt at a step. It blocks all input from its creation until it is filled.</summary>
public interface ITutorialView
{
    /// <summary>Fires when a button was pressed or the time ran out. The step listens before it fills the view.</summary>
    Observable<bool> Result { get; }

    /// <summary>True while the click handlers of a highlighted button run.</summary>
    bool IsRunningClick { get; }

    IEnumerator FillAsync(TutorialStepPrototype step);

    /// <summary>Hides the overlay. If the player pressed a highlighted button, its own click handlers run now.</summary>
    IEnumerator OnHide();

    /// <summary>Returns the highlighted controls to their windows and destroys the view. Can be called at any time.</summary>
    void Unload();
}

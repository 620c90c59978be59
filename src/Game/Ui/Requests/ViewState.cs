namespace Game.Ui.Requests;

/// <summary>The position of a window in the stack.</summary>
public enum ViewState
{
    Missing = 0,
    OverlayedByScreen = 1,
    OverlayedByPopUp = 2,
    OnTop = 3,
}

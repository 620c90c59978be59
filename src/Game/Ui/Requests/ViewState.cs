namespace Game.Ui.Requests;

/// <summary>Where a window stands in the stack.</summary>
public enum ViewState
{
    Missing = 0,
    OverlayedByScreen = 1,
    OverlayedByPopUp = 2,
    OnTop = 3,
}

namespace Game.Screens.Features.TimeSkip;

partial class BackToTheFuturePopupView
{
    /// <summary>How the player answered the doctor.</summary>
    public enum CloseType
    {
        None,
        Declined,
        AcceptedRV,
        AcceptedCryptals,
    }
}

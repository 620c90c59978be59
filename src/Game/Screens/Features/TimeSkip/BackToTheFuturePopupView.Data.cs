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

    /// <summary>Asks for the time-skip popup: the doctor's own offer, unless the player's tap initiated it.</summary>
    public sealed class Data : PopUpViewShowRequest
    {
        public override ViewType ViewType => ViewType.BackToTheFuturePopupView;
    }
}

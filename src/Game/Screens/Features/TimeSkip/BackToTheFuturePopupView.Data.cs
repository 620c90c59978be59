namespace Game.Screens.Features.TimeSkip;

partial class BackToTheFuturePopupView
{
    /// <summary>How the popup was closed. Reported to analytics.</summary>
    public enum CloseType
    {
        None,
        Declined,
        AcceptedRV,
        AcceptedCryptals,
    }

    /// <summary>Opens the time-skip popup. Unless a tap initiated it, it appears as a special offer with its own texts.</summary>
    public sealed class Data : PopUpViewShowRequest
    {
        public override ViewType ViewType => ViewType.BackToTheFuturePopupView;
    }
}

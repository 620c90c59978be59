namespace Game.Screens.Features.Videos;

partial class SessionDurationPopupView
{
    /// <summary>Opens the popup after a long session.</summary>
    public sealed class Data : PopUpViewShowRequest
    {
        public IOfferState? State { get; init; }

        public override ViewType ViewType => ViewType.SessionDurationPopupView;
    }
}

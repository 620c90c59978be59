namespace Game.Screens.Features.Videos;

partial class SessionDurationPopupView
{
    /// <summary>Asks for the popup.</summary>
    public sealed class Data : PopUpViewShowRequest
    {
        public IOfferState? State { get; init; }

        public override ViewType ViewType => ViewType.SessionDurationPopupView;
    }
}

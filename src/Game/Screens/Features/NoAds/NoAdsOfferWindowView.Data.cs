namespace Game.Screens.Features.NoAds;

partial class NoAdsOfferWindowView
{
    /// <summary>Asks for the popup that sells the end of all videos.</summary>
    public sealed class Data : PopUpViewShowRequest
    {
        public override ViewType ViewType => ViewType.NoAdsOfferWindowView;

        public override bool Repeats(ViewData other) => true;
    }
}

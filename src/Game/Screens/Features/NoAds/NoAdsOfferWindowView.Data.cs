namespace Game.Screens.Features.NoAds;

partial class NoAdsOfferWindowView
{
    /// <summary>Opens the popup that sells the no-ads offer.</summary>
    public sealed class Data : PopUpViewShowRequest
    {
        public override ViewType ViewType => ViewType.NoAdsOfferWindowView;

        public override bool Repeats(ViewData other) => true;
    }
}

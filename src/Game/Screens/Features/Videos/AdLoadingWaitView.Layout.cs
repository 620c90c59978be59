using Game.Screens.Features.NoAds;

namespace Game.Screens.Features.Videos;

partial class AdLoadingWaitView
{
    private readonly Bar _progress = new(Fills.Income, 64) { Name = "Progress", Place = Place.Centre(860, 64) };
    private readonly Speech _excuse = new(tail: TailSide.Top)
    {
        Place = Place.Centre(860).AtLeast(height: 148),
        Label = { Style = Style.PaperTitle.Centred, Place = Place.Grow() },
    };

    protected override GameObject Layout() => new WindowFrame(Texts.UiAdTitle)
    {
        Children =
        [
            new Spacer(),
            new GameObject("Scene")
            {
                Place = Place.Centre(1008, 980),
                Components = [new Mask(Radius.Popup)],
                Children = [new Image("scenes/dressing_room") { Place = Place.Fill }],
            },
            new Spacer(Space.L),
            _excuse,
            new Spacer(Space.XL),
            _progress,
            new Spacer { Place = Place.Grow(3) },
            Nested(new NoAdsOfferFooterView { OpenNoAdsOffer = OfferNoAds, Place = Place.Centre(1008, 232) }),
        ],
    };
}

using Game.Screens.Features.Drones;
using Game.Screens.Features.TimeSkip;

namespace Game.Screens.Features.PremiumOffer.Buttons;

partial class PremiumOfferButtonContentView
{
    private const float Gap = 10;
    private const float ListTop = 73;

    private readonly ScrollList _scroll = new(gap: Gap) { Items = { Padding = (0, Gap / 2) }, Place = Place.Top(ListTop, 0) };
    private readonly Icon _chevron = new("controls/chevron", 34);
    private CellList<PremiumOfferButtonView> _table = null!;
    private CellList<DroneOfferView> _droneOffers = null!;
    private Box _arrow = null!;

    protected override GameObject Layout() => new("TimedOffers")
    {
        Children =
        [
            Nested(new TimeSkipView { Place = Place.Top(0, 66) }),
            _table = new(() => new()) { Content = _scroll.Items },
            _droneOffers = new(() => new()) { Content = _scroll.Items },
            _scroll,
            _arrow = new Box(Palette.Ink.WithAlpha(0.6f), Corners.Round)
            {
                Name = "More", Place = Place.BottomCentre(-27, 68, 34), Active = false, Children = [_chevron],
            },
        ],
    };
}

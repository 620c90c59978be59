/*
 * Arranges the popup: a head with picture, countdown, price tag and title, then the reward rows
 * and the purchase button. Only places and styles are fixed here. FillOffer, ShowPrice and
 * SecondUpdate put the content into the fields.
 */
using Game.Screens.Features.Purchases;

namespace Game.Screens.Features.PremiumOffer;

partial class PremiumOfferView
{
    private const float Width = 900;

    /// <summary>
    /// The focus puts the start of the rays in the middle of the width and slightly above half the
    /// height.
    /// </summary>
    private readonly OfferGround _ground = new(30, new Vector2(0.5f, 0.52f));
    private readonly Image _art = new() { Name = "Art", Place = Place.BottomCentre(40, 554, 490) };
    private readonly Puppet _sparkles = OfferSparkles.At(Place.Square(700));
    private readonly Countdown _timeLeft = new(64) { Place = Place.TopLeft(Space.L, Space.L) };
    private readonly PremiumOfferCrystalsReward _crystals = new(84) { Place = Place.BottomLeft(40, 60, height: 84) };
    private readonly PriceTag _priceTag = new() { Place = Place.TopLeft(590, 288, height: 84) };
    private readonly TapeTitle _header = new(style: Style.WindowTitle) { Place = Place.BottomCentre(-58, 740, 96) };
    private readonly CellList<PremiumOfferListElement> _rewards = new(() => new()) { Components = [new Column { Gap = Space.S }] };
    private readonly StorePriceButton _purchaseButton = new(ButtonSize.L) { Place = Place.Centre(580, ButtonSize.L.Height) };

    protected override GameObject Layout() => new PopupFrame(width: Width)
    {
        Backdrop = new Rays(16, 0.2f) { Place = Place.Centre(2600, 2600, y: 260) },
        Padding = (Space.XL, 18, Space.XL, Space.XL),
        Gap = Space.XXL,
        Children =
        [
            new GameObject("Head")
            {
                // The head is 504 high and its content 476. That leaves 28 below the content,
                // where the title, with its offset of -58, hangs over the edge.
                Place = Place.Sized(height: 504),
                Children =
                [
                    new GameObject("Content")
                    {
                        // The negative sides make the content 18 wider than the head on each side,
                        // so it reaches into the padding of the frame.
                        Place = Place.Top(0, 476, sides: -18),
                        Children = [_ground, _art, _sparkles, _timeLeft, _priceTag, _crystals, _header],
                    },
                ],
            },
            _rewards,
            _purchaseButton,
        ],
    };
}

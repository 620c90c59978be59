namespace Game.Screens.Features.VideoOffers;

partial class OfferView
{
    private readonly Image _icon = new() { Place = Place.TopCentre(-4, 124, 124) };
    private readonly CoinHeap _heap = new() { Place = Place.TopCentre(6, 166, 102) };

    protected Label Title { get; set; } = null!;

    protected ActionButton Button { get; set; } = null!;

    protected Countdown TimeLeft { get; set; } = null!;

    protected override GameObject Layout() => new KeyButton(ButtonType.Ad)
    {
        Place = Place.Centre(222, 238),
        TakesReturningClicks = true,
        Children =
        [
            new Box(Palette.Sunlight.WithAlpha(0.6f), Corners.Round) { Softness = 44, Place = Place.TopCentre(22, 110, 90) },
            _icon,
            _heap,
            Title = new Label(Style.Small) { Place = Place.Top(104, 50, Space.S) },
            Button = new ActionButton(ButtonType.CollectReward, size: ButtonSize.XS)
            {
                Name = "Watch", Place = Place.TopCentre(156, 206, 60), TakesReturningClicks = true,
            },
            TimeLeft = new Countdown(46) { Place = Place.BottomCentre(-42) },
        ],
    };
}

namespace Game.Screens.Main.Scenery;

partial class BackgroundView
{
    /// <summary>Of the pictures of homes; what stands in one is placed from its top left.</summary>
    public const float HomeHeight = 1400;

    private const float SkyOverlap = 180;

    private static readonly Color TopOfSky = Color.Hex(0x6A3B9F);

    private readonly Image _house = new() { Name = "House" }, _shelf = new() { Name = "Shelf" }, _patch = new() { Name = "Patch" };
    private readonly Image _ride = new() { Name = "Ride", Place = Place.TopLeft(712, 863, 367, 335) };
    private readonly CharacterControllerView _character = new() { Place = Place.TopLeft(304, 426, 472, 787) };
    private GameObject _higherSky = null!;

    public SpecialEventsView Events { get; } = new();

    protected override GameObject Layout() => new("Background")
    {
        Children =
        [
            new GameObject("Home")
            {
                Place = Place.Bottom(0, HomeHeight),
                Children = [_house, _shelf, _patch, Events, _ride, _character],
            },
            _higherSky = new Box(new Gradient(Palette.Plum800, TopOfSky))
            {
                Name = "HigherSky",
                Place = Place.Inset(bottom: HomeHeight - 2),
                Children = [new Box(new Gradient(TopOfSky, TopOfSky.WithAlpha(0))) { Place = Place.Bottom(2 - SkyOverlap, SkyOverlap) }],
            },
        ],
    };

    // A tall window has more sky than the picture.
    protected override void OnResized() => _higherSky.Active = GameObject.Height > HomeHeight + 1;
}

using Game.Screens.Features.PremiumDecor;
using Game.Screens.Main.Characters;

namespace Game.Screens.Main.Scenery;

partial class BackgroundView
{
    /// <summary>Height of the pictures of homes. Objects inside a home are positioned from its top left.</summary>
    public const float HomeHeight = 1400;

    private const float MostSkyOverlap = 300;

    private readonly Image _house = new() { Name = "House" }, _shelf = new() { Name = "Shelf" }, _patch = new() { Name = "Patch" };
    private readonly Image _ride = new() { Name = "Ride", Place = Place.TopLeft(712, 863, 367, 335) };
    private readonly CharacterControllerView _character = new() { Place = Place.TopLeft(304, 426, 472, 787) };
    private readonly Box _skyOverlap = new(new Gradient(Palette.Sky, Palette.Sky.WithAlpha(0.25f), Palette.Sky.WithAlpha(0), 0.55f));
    private GameObject _higherSky = null!;

    public SpecialEventsView Events { get; } = new();

    protected override GameObject Layout() => new("Background")
    {
        Children =
        [
            new GameObject("Home")
            {
                Place = Place.Bottom(0, HomeHeight),
                Children = [_house, _shelf, _patch, Events, new HomeDecor(), _ride, _character],
            },
            _higherSky = new Box(new Gradient(Palette.Plum800, Palette.Sky))
            {
                Name = "HigherSky",
                Place = Place.Inset(bottom: HomeHeight - 2),
                Children = [_skyOverlap],
            },
        ],
    };

    // If the window is taller than the picture, a gradient fills the sky above it and fades into the picture.
    protected override void OnResized()
    {
        var overlap = Math.Clamp(3 * (GameObject.Height - HomeHeight), 0, MostSkyOverlap);
        _higherSky.Active = overlap > 1;
        _skyOverlap.Place = Place.Bottom(2 - overlap, overlap);
    }
}

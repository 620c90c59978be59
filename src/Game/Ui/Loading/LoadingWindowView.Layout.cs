/*
 * Builds the window in two steps. Layout gives only an ink box that catches the pointer, while
 * Scene holds the pictures and is added by ShowScene after a delay. The bar and the label are
 * fields, so Fill can write to them before the scene exists.
 */
namespace Game.Ui.Loading;

partial class LoadingWindowView
{
    /// <summary>
    /// Hide fades this group and stops it from blocking the pointer, which lets taps through during
    /// the fade.
    /// </summary>
    private readonly Group _group = new();
    private readonly TapeBar _bar = new() { Place = Place.BottomCentre(278, 820, 56) };
    private readonly Label _progressInfo = new(Style.Progress);

    protected override GameObject Layout() => new("Loading")
    {
        Components = [_group, new Box(Palette.Ink) { CatchesPointer = true }],
    };

    private GameObject Scene() => new("Scene")
    {
        Components = [new Image("scenes/loading") { Fit = ImageFit.Cover }],
        Children =
        [
            new Image("scenes/mended_cloud") { Place = Place.At(236, 298, 430, 161), Components = [new LoadingCloudView(speed: 24)] },
            Trolley(),
            _bar,
            new Row
            {
                Place = Place.Bottom(190, 50, sides: Space.XL),
                Gap = Space.M,
                Along = Align.Centre,
                Children = [_progressInfo, new HoppingDots()],
            },
        ],
    };

    // The pivot is the point under its wheels, the origin of the drawing.
    private static GameObject Trolley() => new("Trolley")
    {
        Place = Place.Centre(943, 894, x: 210, y: -250) with { Pivot = new Vector2(0.712f, 0.007f) },
        Rotation = 13,
        Components = [new Image("scenes/flying_trolley")],
    };
}

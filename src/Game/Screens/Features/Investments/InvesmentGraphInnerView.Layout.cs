namespace Game.Screens.Features.Investments;

partial class InvesmentGraphInnerView
{
    private const float SceneHeight = 752;
    private const float Corner = 26;

    private readonly Image _graph = new() { Name = "Sky", Place = Place.Bottom(0, SceneHeight), Fit = ImageFit.Stretch };
    private readonly InvestmentGraphAnimatedCurve _successCurve = new(isSuccess: true, isLit: false), _litSuccess = new(true, isLit: true);
    private readonly InvestmentGraphAnimatedCurve _failCurve = new(isSuccess: false, isLit: false), _litFail = new(false, isLit: true);
    private readonly Image _blurImage = BlurredScreen.Background();
    private readonly Box _blockerImage = new(Palette.Ink);
    private readonly GameObject _stage = new("Stage") { Place = Place.Centre(936, SceneHeight) };

    /// <summary>Darkens the screen and shows the result's path. The window places it above all other content.</summary>
    public GameObject ResultLayer { get; } = new("Result") { Active = false };

    protected override GameObject Layout()
    {
        _stage.AddChild(_litFail);
        _stage.AddChild(_litSuccess);
        foreach (var part in (GameObject[])[_blurImage, _blockerImage, _stage]) ResultLayer.AddChild(part);

        // In a tall window the picture leaves room at the top, which is filled with a night sky that the picture fades into.
        return new("Graph")
        {
            Components = [new Box(Palette.Zenith, Corner), new Mask(Corner)],
            Children =
            [
                new Box(new Gradient(Palette.Ink, Palette.Zenith)) { Place = Place.Bottom(SceneHeight, 900) },
                .. Enumerable.Range(1, 14).Select(Star),
                _graph,
                new Box(new Gradient(Palette.Zenith, Palette.Zenith.WithAlpha(0))) { Place = Place.Bottom(SceneHeight - 70, 72) },
                _failCurve,
                _successCurve,
            ],
        };
    }

    private static Image Star(int number)
    {
        var size = 20 + number % 3 * 10;
        return new("sparkles/yellow") { Place = Place.BottomLeft(30 + number * 353 % 850, SceneHeight + number * 44, size, size) };
    }
}

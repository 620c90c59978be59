/*
 * Shows 24 samples in a grid of four columns over a gradient: eight boxes, twelve images and four
 * masks. Build joins the three arrays, and Placed gives each sample its cell by index. The steps
 * then change two objects kept in fields: _copy receives a capture of the picture, and _all fades
 * the samples together. The capture comes before the fading, so it shows them at full strength.
 */
namespace Gallery.Scenes.Art;

/// <summary>Every kind of box, image and mask that the engine draws.</summary>
internal sealed class GraphicsScene : Scene
{
    private const string Coin = "icons/coin";

    private static readonly Color Ink = Color.Hex(0x2B0D3A);
    private static readonly Color Sun = Color.Hex(0xFFC83D);
    private static readonly Color Rose = Color.Hex(0xE8678F);
    private static readonly Shadow Lifted = new(Ink.WithAlpha(0.5f), Drop: 16, Blur: 40);

    private readonly Group _all = new();
    /// <summary>
    /// Has no sprite until the "captured" step, so its cell, the last among the images, has no
    /// picture at first.
    /// </summary>
    private readonly Image _copy = new();

    protected override IEnumerable<Step> Steps =>
    [
        new("captured", () =>
        {
            var picture = new RenderTexture(256, 256);
            // The sprite is assigned in the callback, through which Capture reports back, and not
            // straight after the call.
            Graphics.Capture(picture, () => _copy.Sprite = new Sprite(picture));
        }),
        new("faded", () => _all.Alpha = 0.5f),
    ];

    protected override void Build() => Show(
        new Box(new Gradient(Color.Hex(0xA95BC0), Color.Hex(0x521C68))),
        new GameObject("Samples")
        {
            Components = [_all],
            Children = [.. Boxes().Concat(Images()).Concat(Masks()).Select(Placed)],
        });

    private static GameObject Placed(GameObject sample, int index)
    {
        // Cells are 260 apart in both directions, which leaves gaps of 40 and 60 around samples of
        // 220 by 200. Index 5 falls in column 1, row 1, at (410, 420).
        sample.Place = Place.At(150 + index % 4 * 260, 160 + index / 4 * 260, 220, 200);
        return sample;
    }

    private static GameObject[] Boxes() =>
    [
        new Box(Sun),
        new Box(new Gradient(Color.White, Sun, Rose, 0.3f), 44) { Rim = new Rim(5, Ink), Shadow = Lifted },
        new Box(new Gradient(Sun, Rose) { IsHorizontal = true }, new Corners(80, 0, 40, 12)),
        new Box(Rose, Corners.Round) { Rim = new Rim(10, Color.White) },
        new Box(new Gradient(Color.White, Color.White.WithAlpha(0)) { Length = 120 }, 32) { Outline = 3 },
        new Box(Sun, Corners.Round) { Softness = 80 },
        new Box(Sun.WithAlpha(0.5f), 32) { Shadow = Lifted },
        Turned(new Box(Sun, 20) { Rim = new Rim(5, Ink) }),
    ];

    /// <summary>
    /// Not static like its neighbours, because it includes _copy. The trolley sits in an object
    /// whose horizontal scale is -1, which mirrors it.
    /// </summary>
    private GameObject[] Images() =>
    [
        new Image(Coin),
        new Image(Coin) { Fit = ImageFit.Stretch, Color = Rose },
        new Image("scenes/loading") { Fit = ImageFit.Cover },
        new Image(Coin) { Border = 30 },
        new Image(Coin) { FillMethod = FillMethod.FromLeft, FillAmount = 0.6f },
        new Image(Coin) { FillMethod = FillMethod.FromTop, FillAmount = 0.6f },
        new Image(Coin) { FillMethod = FillMethod.Clockwise, FillAmount = 0.6f },
        new Image(Coin) { FillMethod = FillMethod.Anticlockwise, FillAmount = 0.3f },
        new Image("icons/shop") { Material = new Material("Silhouette"), Color = Ink },
        new Image("icons/shop") { Material = new Material("SwitchedOff") },
        new GameObject { Scale = new Vector2(-1, 1), Components = [new Image("rides/trolley")] },
        _copy,
    ];

    /// <summary>
    /// The last sample nests one mask in another, so the rounded corners and the padding of 70 on
    /// the right both cut the same picture.
    /// </summary>
    private static GameObject[] Masks() =>
    [
        Masked(0),
        Masked(Corners.Round),
        Turned(Masked(new Corners(80, 0, 40, 12))),
        new Mask { Padding = new Insets(Right: 70), Children = [Masked(60)] },
    ];

    /// <summary>
    /// The picture's 400 exceeds the cell of 220 by 200, so the mask has something to cut off.
    /// </summary>
    private static GameObject Masked(Corners corners) =>
        new Mask(corners) { Children = [new Image("scenes/loading") { Place = Place.Centre(400) }] };

    /// <summary>
    /// Returns its argument, so that a sample can be turned in the middle of a collection
    /// expression.
    /// </summary>
    private static GameObject Turned(GameObject sample)
    {
        sample.Rotation = 12;
        return sample;
    }
}

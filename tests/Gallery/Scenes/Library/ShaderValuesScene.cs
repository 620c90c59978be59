/*
 * Compares shader values that are written to one graphic's material with values that are shared by
 * all materials, and runs a texture fade beneath them. Build paints three pictures into textures,
 * creates the values and lays out each pair of graphics, the left one with a value of its own.
 * Mover, a component of the column, advances all values and the fade once a frame. The steps only
 * change the fade's target and let time pass.
 */
using static Tarnwick.Lerp.LinkedLerp;

namespace Gallery.Scenes.Library;

/// <summary>
/// A number, a colour and a vector on their way: on the left in the graphics' own materials, on the right in the values that all
/// materials share. Below, one picture blends into the next.
/// </summary>
internal sealed class ShaderValuesScene : Scene
{
    private const float PictureSize = 512;

    private readonly RoundedGraphic _box = new("Gradient", 60) { Place = Place.Grow() };
    private readonly Image _ring = Ring(), _window = Window();
    private readonly Fade _fade = new();
    private Texture[] _pictures = [];
    private BaseLerp[] _values = [];

    /// <summary>
    /// The targets change at uneven intervals on purpose: the third picture is the target for just
    /// 0.1 seconds before the first replaces it, so the fade has to cope with a target that is
    /// withdrawn early.
    /// </summary>
    protected override IEnumerable<Step> Steps =>
    [
        new("arrived", () => { }, Seconds: 2),
        new("the second picture comes", () => _fade.TargetTexture = _pictures[1], Seconds: 0.5),
        new("the third picture waits", () => _fade.TargetTexture = _pictures[2], Seconds: 0.1),
        new("back to the first", () => _fade.TargetTexture = _pictures[0], Seconds: 0.3),
        new("and on to the third", () => _fade.TargetTexture = _pictures[2], Seconds: 2),
    ];

    protected override double Seconds => 0.5;

    /// <summary>
    /// Tiling in the first two numbers, offset in the last two. A tiling of 0.4 from an offset of
    /// 0.3 shows the range 0.3 to 0.7 of the picture, which is its middle, because 0.3 + 0.4 + 0.3
    /// = 1.
    /// </summary>
    private static Vector4 Close => new(0.4f, 0.4f, 0.3f, 0.3f);

    protected override void Build()
    {
        _pictures = [.. new[] { "scenes/museum", "scenes/road", "scenes/stage" }.Select(Paint)];
        var sharedWindow = Window();
        // Both windows need the picture in their own material, since only the tiling and offset
        // come from the values below.
        _window.Material!.SetTexture("_MainTex_Current", _pictures[0]);
        sharedWindow.Material!.SetTexture("_MainTex_Current", _pictures[0]);

        // The first three values name a graphic and write to its material. The next three repeat
        // them without one and so reach the right-hand graphics. Property names, starts, targets
        // and durations must stay the same in both groups, or the two columns can't be compared.
        _values =
        [
            new ShaderFloat("_FillPortion", 0, 0.5f, _ring) { TargetValue = 1 },
            new ShaderColor("_BottomColor", Color.Black, 0.5f, renderer: _box) { TargetValue = Palette.Money },
            new ShaderVector4("_MainTex_Current_ST", new Vector4(1, 1, 0, 0), 0.5f, renderer: _window) { TargetValue = Close },
            new ShaderFloat("_FillPortion", 0, 0.5f) { TargetValue = 1 },
            new ShaderColor("_BottomColor", Color.Black, 0.5f) { TargetValue = Palette.Money },
            new ShaderVector4("_MainTex_Current_ST", new Vector4(1, 1, 0, 0), 0.5f) { TargetValue = Close },
            _fade,
        ];
        Show(new Column
        {
            Components = [new Box(Fills.Window), new Mover(_values)],
            Padding = Space.XL,
            Gap = Space.L,
            Children =
            [
                Titles(),
                Pair(_ring, Ring()),
                Pair(_box, new RoundedGraphic("Gradient", 60) { Place = Place.Grow() }),
                Pair(_window, sharedWindow),
                new Row { Place = Place.Sized(height: 680), Along = Align.Centre, Children = [_fade.Picture] },
            ],
        });
        _fade.TargetTexture = _pictures[0];
    }

    private static Image Ring() => new() { Material = new Material("Effects/Ring"), Color = Palette.Best, Place = Place.Grow() };

    private static Image Window() => new() { Material = new Material("Effects/Cross Fade"), Place = Place.Grow() };

    private static Row Titles() => new()
    {
        Gap = Space.XXL,
        Padding = (140, 0),
        Children =
        [
            new Label("Own material", Style.Strong.Centred) { Place = Place.Grow() },
            new Label("All materials", Style.Strong.Centred) { Place = Place.Grow() },
        ],
    };

    private static Row Pair(Graphic own, Graphic shared) => new()
    {
        Place = Place.Sized(height: 320),
        Gap = Space.XXL,
        Padding = (140, 0),
        Children = [own, shared],
    };

    /// <summary>
    /// Photographs an image into a texture that outlives it. The image joins the canvas just for
    /// the photograph and is destroyed straight after, so it doesn't appear in the scene. Its area
    /// is a square as wide as the canvas, which matches the square texture and avoids distortion.
    /// </summary>
    private static Texture Paint(string key)
    {
        var drawing = World.Canvas.AddChild(new Image(key)
        {
            Fit = ImageFit.Cover,
            Place = Place.BottomLeft(0, 0, Screen.CanvasWidth, Screen.CanvasWidth),
        });
        var picture = new RenderTexture((int)PictureSize, (int)PictureSize) { Name = key };
        Graphics.Photograph(drawing, picture, Color.Clear);
        drawing.GameObject.Destroy();
        return picture;
    }

    private sealed class Fade : BaseMaterialAtlasedTextureTransition
    {
        public Image Picture { get; } = new() { Material = new Material("Effects/Cross Fade"), Place = Place.Sized(680) };

        protected override Material? Material => Picture.Material;
    }

    /// <summary>Moves the values in every frame.</summary>
    private sealed class Mover(BaseLerp[] values) : Component
    {
        private readonly LerpData _data = new(unscaledTime: false);

        protected override void Update()
        {
            // One LerpData serves all values, so it is reset before each frame's pass. Portion
            // then goes over the whole list before Lerp uses the same data.
            _data.Reset();
            values.Portion(_data);
            values.Lerp(_data);
        }
    }
}

namespace Gallery.Scenes.Library;

/// <summary>
/// A room, and two screenshots of it at twice the size, taken on the developer page above it: all of the room, and the host alone on a
/// clear ground. The page itself is on neither.
/// </summary>
internal sealed class ScreenshotsScene : Scene
{
    private readonly duvo.GameView.Window _window = new(1);
    private readonly ScreenShootTaker _taker = new() { UpScale = 2 };
    private readonly Image _host = new("hosts/starry_eyed") { Place = Place.BottomCentre(520, 700, 700) };

    protected override IEnumerable<Step> Steps =>
    [
        new("taken", () =>
        {
            var room = Take("gallery-room", World.Canvas, isTransparent: false);
            var host = Take("gallery-host", _host, isTransparent: true);
            Show(new Row
            {
                Place = Place.Bottom(40, 440, sides: 40),
                Gap = Space.L,
                Children = [Print(room), Print(host)],
            });
        }),
    ];

    protected override void Build()
    {
        Show(
            new Image(Sprite.Merge("rooms/sky", "rooms/palace_view", "rooms/palace_room", "rooms/palace_things")) { Fit = ImageFit.Cover },
            _host,
            new Label("Say cheese!", Style.Huge) { Place = Place.TopCentre(700) });
        _taker.CameraToTakeScreenShotFrom = World.Canvas;
        World.Root.AddChild(new GuiPage(() => _window.Render(_taker, "Screenshots")));
    }

    /// <summary>Presses the page's button, and takes the same picture once more to show it.</summary>
    private Texture Take(string name, GameObject shown, bool isTransparent)
    {
        // The data folder is deleted with the scene, so CI names another one, where it looks at the files.
        _taker.FolderName = Environment.GetEnvironmentVariable("SCREENSHOT_FOLDER") ?? Device.DataFolder;
        _taker.ScreenShotName = name;
        _taker.CameraToTakeScreenShotFrom = shown;
        _taker.AlphaBackground = isTransparent;
        World.Step();
        World.TapGui("Render Screenshoot from camera");
        return new ScreenShootTaker { UpScale = 2, AlphaBackground = isTransparent }.RenderToCamera(shown)!;
    }

    // The ground shows through wherever the picture is clear.
    private static Card Print(Texture picture) => new(Fills.Paper)
    {
        Place = Place.Grow(),
        Children =
        [
            new Card(Fills.Picture, Radius.Picture) { Place = Place.Inset(Space.L) },
            new Image(new Sprite(picture)) { Place = Place.Centre(216, 384) },
        ],
    };
}

namespace Gallery.Scenes.Library;

/// <summary>A room, and two screenshots of it at twice the size: all of it, and the host alone on a clear ground.</summary>
internal sealed class ScreenshotsScene : Scene
{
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

    protected override void Build() => Show(
        new Image(Sprite.Merge("rooms/sky", "rooms/palace_view", "rooms/palace_room", "rooms/palace_things")) { Fit = ImageFit.Cover },
        _host,
        new Label("Say cheese!", Style.Huge) { Place = Place.TopCentre(160) });

    private static Texture Take(string name, GameObject shown, bool isTransparent)
    {
        var taker = new ScreenShootTaker
        {
            ScreenShotName = name,
            CameraToTakeScreenShotFrom = shown,
            AlphaBackground = isTransparent,
            UpScale = 2,
        };
        taker.RenderToCameraAndSave();
        return taker.RenderToCamera(shown)!;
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

using static Tarnwick.SpecialEffects.ScreenBlurController;

namespace Gallery.Scenes.Effects;

/// <summary>A room that can be exchanged for another one while the blur transition covers the screen.</summary>
internal abstract class RoomUnderBlur : Scene
{
    private readonly Image _room = new() { Fit = ImageFit.Cover };
    private readonly Label _caption = new("", Style.Huge) { Place = Place.TopCentre(160) };
    private bool _isPalace = true;

    protected BlurTransitionSingleton Cover { get; } = new();

    protected GameObject Room => _room;

    protected override void Build()
    {
        Show(_room, _caption, Cover, new ScreenBlurController(), new SpecialEffectShadersService());
        Move();
    }

    protected void Move()
    {
        _isPalace = !_isPalace;
        var home = _isPalace ? "palace" : "caravan";
        _caption.Text = home;
        _room.Sprite = Sprite.Merge("rooms/sky", $"rooms/{home}_view", $"rooms/{home}_room", $"rooms/{home}_things");
    }
}

internal sealed class BlurTransitionsScene : RoomUnderBlur
{
    protected override IEnumerable<Step> Steps =>
        new[] { ProcessCommand.Blur, ProcessCommand.WashAway, ProcessCommand.ZoomOut }.SelectMany(mode => new Step[]
        {
            new($"{mode} covers", () => Cover.SetObscure(Move, mode)),
            new($"{mode} half faded", () => Cover.Reveal(transitionMode: mode), Seconds: 0.1),
            new($"{mode} gone", () => { }),
        });
}

internal sealed class BlurredBackgroundScene : RoomUnderBlur
{
    protected override IEnumerable<Step> Steps =>
    [
        new("frosted glass", () => Cover.Transition(ShowGlass, updateBackground: true)),
        new("the room alone", ShowRoomAlone),
    ];

    private static void ShowGlass() => Show(new RoundedGraphic("Box Screen Blur", 60) { Place = Place.TopCentre(220, 860, 900) });

    private void ShowRoomAlone()
    {
        Room.Add(new ScreenBlurBackgroundController());
        Singleton.Get<ScreenBlurController>()!.RequestUpdate(() => Show(BlurredScreen.Background()), ProcessCommand.Nothing);
    }
}

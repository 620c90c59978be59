namespace Game.Screens.Main.NewGame;

/// <summary>The background of the new-game screens, a town at sunset. Aligned to the bottom; a taller screen shows more sky.</summary>
public sealed class StartStage(Words title) : Component
{
    private const float SunSize = 1160;
    private const float SunHeight = 1360;

    private readonly Image _sun = new("scenes/start_sun") { Place = Place.BottomCentre(SunHeight - SunSize / 2, SunSize, SunSize) };
    private bool _hasSunMoved;

    /// <summary>The place of a <see cref="Parcel"/> whose centre is <paramref name="x"/> to the right of the screen's centre.</summary>
    public static Place Spot(float x) => Place.BottomLeft(540 + x - Parcel.Width / 2, 592, Parcel.Width, Parcel.Height);

    public static ActionButton StartButton() => new(ButtonType.Action, Texts.UiStartButton, ButtonSize.L)
    {
        Name = "Start",
        Place = Place.BottomCentre(124, 840, ButtonSize.L.Height),
    };

    /// <summary>Moves the sun to a horizontal position. The first call sets it without an animation.</summary>
    public void MoveSunTo(float x)
    {
        var target = _sun.GameObject.Position with { X = x };
        Tween.KillAll(_sun.GameObject);
        if (_hasSunMoved) _sun.GameObject.MoveTo(target, 0.4f).Eased(Ease.OutCubic).Unscaled();
        else _sun.GameObject.Position = target;
        _hasSunMoved = true;
    }

    protected override GameObject Layout() => new("Stage")
    {
        Components = [new Box(Palette.Plum700), new Mask()],
        Children =
        [
            new Image("scenes/start_sky") { Fit = ImageFit.Stretch, Place = Place.Inset(bottom: 780) },
            _sun,
            new Image("scenes/start_town") { Fit = ImageFit.Stretch, Place = Place.Bottom(460, 860) },
            Card.Sheet(Place.Bottom(0, 532)),
            new TapeTitle(title, Style.Amount) { Place = Place.TopCentre(62, 760, 108) },
        ],
    };
}

namespace Game.Ui.Controls.Buttons;

/// <summary>A button with an icon and no text: close, settings, arrows.</summary>
public class SquareButton : KeyButton
{
    public const float Large = 84;
    public const float Small = 72;

    private readonly float _size;

    public SquareButton(string icon, float size = Large, ButtonType kind = ButtonType.Navigation) : base(kind, size > 80 ? 26 : 24, lip: 8)
    {
        _size = size;
        HasShadow = false;
        Icon = Face.AddChild(new Icon(icon, size * 0.7f));
    }

    public Icon Icon { get; }

    /// <summary>Closes a popup.</summary>
    public static SquareButton Close(Place place) => Close(place, CommonSounds.CloseClick);

    /// <summary>Closes a full-screen window, and so leads back to the one before.</summary>
    public static SquareButton CloseScreen(bool hasTopBar = false) =>
        Close(hasTopBar ? Place.TopRight(36, 24, Small, Small) : Place.TopRight(32, 34, Large, Large), CommonSounds.BackButton);

    protected override GameObject Layout() => new(GetType().Name) { Place = Place.Square(_size) };

    protected override void OnStateChanged()
    {
        base.OnStateChanged();
        Icon.Material = LooksDisabled ? Looks.SwitchedOff : null;
    }

    private static SquareButton Close(Place place, CommonSounds sound) =>
        new("close", place.Size.X) { Name = "Close", Place = place, Feedback = { ClickSound = sound } };
}

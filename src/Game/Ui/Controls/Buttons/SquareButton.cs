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

    public static SquareButton Close(Place place) =>
        new("close", place.Size.X) { Name = "Close", Place = place, Feedback = { ClickSound = CommonSounds.CloseClick } };

    /// <summary>The close button of a full-screen window without a top bar.</summary>
    public static SquareButton CloseScreen() => Close(Place.TopRight(32, 34, Large, Large));

    protected override GameObject Layout() => new(GetType().Name) { Place = Place.Square(_size) };

    protected override void OnStateChanged()
    {
        base.OnStateChanged();
        Icon.Material = LooksDisabled ? Looks.SwitchedOff : null;
    }
}

namespace Game.Ui.Controls.Buttons;

/// <summary>A button that opens a window: an icon above the window's name.</summary>
public class TileButton : KeyButton
{
    private const float Lip = 14;

    private readonly Vector2 _size;
    private readonly TextStyle _style;
    private readonly Icon _lock;

    public TileButton(string icon, Words words, ButtonType kind = ButtonType.Navigation, bool isSmall = false) : base(kind, corner: 34, Lip)
    {
        _size = isSmall ? new(136, 152) : new(240, 206);
        _style = (isSmall ? Style.Tiny : Style.Value) with { LineHeight = 1 };
        Feedback = new() { ClickSound = CommonSounds.OpenScreenClick };

        var faceHeight = _size.Y - Lip;
        var iconSize = isSmall ? 92 : 118;
        var glow = _size.X * 0.4f;
        Face.AddChild(new Box(Palette.White.WithAlpha(0.3f), Corners.Round)
        {
            Softness = glow,
            Place = Place.TopCentre(faceHeight * 0.42f - glow / 2, glow, glow),
        });
        var iconPlace = Place.TopCentre(faceHeight * 0.4f - iconSize / 2f - 8, iconSize, iconSize);
        Icon = Face.AddChild(new Icon(icon, iconSize) { Place = iconPlace });
        _lock = Icon.GameObject.AddChild(new Icon("lock", 64) { Place = Place.BottomRight(-14, -4, 64, 64), Active = false });
        Label = Face.AddChild(new Label(words, _style) { Place = Place.Bottom(22 - _style.Size * 0.64f, _style.Size * 2, Space.S) });
    }

    /// <summary>Shows a lock and dull colours. The button stays clickable, so that it can tell what unlocks it.</summary>
    public bool IsLocked
    {
        get;
        set
        {
            field = value;
            _lock.Active = value;
            Colors = value ? KeyColors.Of(ButtonType.Quiet) : null;
        }
    }

    public Icon Icon { get; }

    public Label Label { get; }

    protected override GameObject Layout() => new(GetType().Name) { Place = Place.Centre(_size.X, _size.Y) };

    protected override void OnStateChanged()
    {
        base.OnStateChanged();
        Label.Style = LooksDisabled ? Style.Disabled(_style) : _style;
        Icon.Material = LooksDisabled || IsLocked ? Looks.SwitchedOff : null;
    }
}

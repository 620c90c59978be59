namespace Game.Ui.Controls.Frames;

/// <summary>
/// A popup in the middle of the darkened screen, with a title, a close button and an optional host, a character who looks over its
/// upper edge. Its children form a column below the title and determine its height.
/// </summary>
public sealed class PopupFrame : Component, IFrame
{
    public const float Narrow = 680;
    public const float Medium = 820;
    public const float Wide = 1008;

    private const float TitleCentre = 82;
    private const float BelowTitle = 156;
    private const float WithoutTitle = 56;

    private readonly PeekingHost _peeking = new();
    private readonly Column _column = new() { Gap = Space.L };

    public PopupFrame(Words title = default, PopupHost? host = null, float width = Narrow)
    {
        Title = new TapeTitle { Place = Place.Top(TitleCentre - 48, 96, sides: 95).Floating() };
        Panel = new GameObject("Panel")
        {
            // Below the middle, to leave room for the host's head.
            Place = Place.Centre(width, y: host is null ? 0 : -80),
            Components = [_column],
            Children = [_peeking.Behind, Card, _peeking.InFront, Title, CloseButton],
        };
        Host = host;
        TitleWords = title;
    }

    /// <summary>The popup itself, without the darkened background. Set its place to move the popup.</summary>
    public GameObject Panel { get; }

    /// <summary>The blurred background. If it is inactive, the running game is visible behind the popup.</summary>
    public BlurredGround Ground { get; } = new();

    public Veil Veil { get; } = new();

    public Card Card { get; } = new(Fills.Popup, Radius.Popup)
    {
        Place = Place.Fill.Floating(),
        Rim = new Rim(6, Palette.Ink),
        Shadow = Elevation.Popup,
        Shine = 0.4f,
        CatchesPointer = true,
    };

    public TapeTitle Title { get; }

    public SquareButton CloseButton { get; } =
        SquareButton.Close(Place.TopRight(-20, -26, SquareButton.Large, SquareButton.Large).Floating());

    public bool HasClose { get => CloseButton.Active; set => CloseButton.Active = value; }

    /// <summary>Sets the title and adjusts the padding above the children.</summary>
    public Words TitleWords
    {
        set
        {
            Title.Words = value;
            _column.Padding = Padding with { Top = value.IsEmpty ? WithoutTitle : BelowTitle };
        }
    }

    public Insets Padding { get => _column.Padding == default ? Space.XL : _column.Padding; set => _column.Padding = value; }

    public float Gap { get => _column.Gap; set => _column.Gap = value; }

    public PopupHost? Host
    {
        get;
        set
        {
            field = value;
            _peeking.Show(value, HostOffset);
        }
    }

    /// <summary>The host's distance from the middle to the right.</summary>
    public float HostOffset
    {
        get;
        set
        {
            field = value;
            _peeking.Show(Host, value);
        }
    }

    /// <summary>A picture between <see cref="Veil"/> and the popup, such as rays.</summary>
    public GameObject? Backdrop { get; init; }

    /// <summary>Counters at the top of the screen, for popups with prices. They are not blurred.</summary>
    public GameObject? TopBar { get; init; }

    protected override GameObject Body => Panel;

    /// <summary>Adds an animated head behind the card. Use it with a <see cref="Host"/> that has no picture.</summary>
    public Puppet AddPuppetHost()
    {
        var puppet = Panel.AddChild(new Puppet("host") { Place = Place.TopCentre(-376, 500, 416).Floating() });
        puppet.GameObject.SendToBack();
        return puppet;
    }

    /// <summary>Plays the opening animation. This also happens whenever the popup becomes active.</summary>
    public void Appear()
    {
        Title.GameObject.BringToFront();
        CloseButton.GameObject.BringToFront();
        Tween.KillAll(this);
        Panel.Scale = new Vector2(0.85f);
        Tween.To(this, () => Panel.Scale, scale => Panel.Scale = scale, Vector2.One, 0.25f).Eased(Ease.OutBack).Unscaled();
        Title.Slap(delay: 0.1f);
        _peeking.PopUp(delay: 0.25f);
    }

    protected override GameObject Layout() => new("Popup")
    {
        Children = [.. new[] { Ground, Veil, Backdrop, TopBar, Panel }.OfType<GameObject>()],
    };

    protected override void OnEnabled() => Appear();
}

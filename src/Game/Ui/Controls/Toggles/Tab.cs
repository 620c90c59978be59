namespace Game.Ui.Controls.Toggles;

/// <summary>One of <see cref="Tabs"/>. Children, such as a badge, are drawn on top of it.</summary>
/// <param name="closedIcon">Replaces <paramref name="icon"/> while the tab is closed. With it, the icon of the open tab is larger.</param>
public sealed class Tab(Words words, string? icon = null, string? closedIcon = null)
    : ContentSwitchToggle(Open(words, icon, closedIcon is null ? IconSize : 106), Closed(words, closedIcon ?? icon))
{
    public const float Height = 92;
    private const float IconSize = 68;

    private static readonly Corners Corners = Corners.Top(28);

    /// <summary>Changes the picture of both states.</summary>
    public Sprite Picture
    {
        set
        {
            foreach (var content in (GameObject[])[OnContent, OffContent])
                content.GetInChildren<Icon>(includeInactive: true)!.Sprite = value;
        }
    }

    /// <summary>Shows a lock on a closed tab that has no icon of its own.</summary>
    public bool IsLocked
    {
        set
        {
            var icon = OffContent.GetInChildren<Icon>(includeInactive: true)!;
            icon.Key = value ? "lock" : null;
            icon.Active = value;
        }
    }

    protected override GameObject Layout() => new("Tab")
    {
        Place = Place.Grow(),
        Components = [new UIButton { Feedback = { ClickSound = CommonSounds.Tab } }],
        Children = [OffContent, OnContent],
    };

    // One unit higher than the tab, so that no gap is visible between it and the page.
    private static GameObject Open(Words words, string? icon, float iconSize) => new("Open")
    {
        Place = Place.Inset(bottom: -1),
        Components = [new Card(Fills.Popup.Start, Corners) { Shadow = default, Shine = 0.32f }],
        Children = [Caption(words, icon, iconSize, Style.Number.OneLine)],
    };

    private static GameObject Closed(Words words, string? icon) => new("Closed")
    {
        Place = Place.Inset(top: 10),
        Components = [new Box(Palette.Dusk, Corners)],
        Children = [Caption(words, icon, IconSize, Style.RowText.OneLine.Centred.In(Palette.Lilac))],
    };

    private static Row Caption(Words words, string? icon, float iconSize, TextStyle style) => new()
    {
        Padding = (18, 0),
        Gap = Space.S,
        Along = Align.Centre,
        Children = [new Icon(icon, iconSize) { Active = icon is not null }, new Label(words, style) { Active = !words.IsEmpty }],
    };
}

namespace Game.Ui.Controls.Values;

/// <summary>News: a red disc with a number or "!". Unless placed otherwise it sits on its parent's upper right corner.</summary>
public sealed class Badge(string text = "!", float radius = Badge.Normal) : Graphic
{
    public const float Normal = 24;
    public const float OnTile = 27;

    private readonly Label _label = new(text, Style.Flat(radius * 1.2f)) { Place = Place.Inset(left: 5, right: 5) };

    public string Text { get => _label.Text; set => _label.Text = value; }

    /// <summary>Shows the number, or hides the badge at zero.</summary>
    public int Count { set => (Text, Active) = (value > 99 ? "99+" : $"{value}", value > 0); }

    /// <summary>Where a badge of that radius belongs on its parent.</summary>
    public static Place Corner(float radius = Normal) => Place.TopRight(14 - radius, 10 - radius, 2 * radius, 2 * radius).Floating();

    protected override GameObject Layout() => new("Badge") { Place = Corner(radius), Children = [_label] };

    protected override void Build(Mesh mesh, Rect rect)
    {
        mesh.AddDisc(rect.Centre - new Vector2(0, 3), radius + 5, Palette.Ink);
        mesh.AddBox(rect, Palette.White, Corners.Round, Elevation.Rim);
        mesh.AddDisc(rect.Centre, radius - 4, Palette.News);
        mesh.AddArc(rect.Centre, radius - 8, 3, -70, 10, Palette.NewsGlint);
    }
}

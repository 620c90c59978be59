namespace Game.Ui.Controls.Surfaces;

/// <summary>Words on paper with a tail, as large as they need. Further children go below them.</summary>
public class Speech : Paper
{
    public Speech(Words words = default, TailSide tail = TailSide.Bottom) : base(Radius.Speech) =>
        (Label, Tail) = (new(words, Style.Speech), tail);

    public Label Label { get; }

    protected override GameObject Layout() =>
        new("Speech") { Components = [new Column { Padding = (34, 28), Gap = Space.XS }], Children = [Label] };
}

/// <summary>A short explanation, perhaps with an icon, that points at what it explains.</summary>
public class Hint : Paper
{
    public Hint(Words words = default, string? icon = null, TailSide tail = TailSide.Top) : base(Radius.Row) =>
        (Label, Icon, Tail) = (new(words, Style.Tooltip), new(icon, 56) { Active = icon is not null }, tail);

    public Label Label { get; }

    public Icon Icon { get; }

    protected override GameObject Layout() => new(GetType().Name)
    {
        Place = Place.Fit,
        Components = [new Row { Padding = (Space.L, 28), Gap = 10 }],
        Children = [Icon, Label],
    };
}

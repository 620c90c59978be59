namespace Game.Ui.Controls.Surfaces;

/// <summary>A speech bubble that fits its text. Further children are placed below the text.</summary>
public class Speech : Paper
{
    public Speech(Words words = default, TailSide tail = TailSide.Bottom) : base(Radius.Speech)
    {
        Label = new Label(words, Style.Speech);
        Tail = tail;
    }

    public Label Label { get; }

    protected override GameObject Layout() =>
        new("Speech") { Components = [new Column { Padding = (34, 28), Gap = Space.XS }], Children = [Label] };
}

/// <summary>A short explanation with an optional icon. Its tail points at what it explains.</summary>
public class Hint : Paper
{
    public Hint(Words words = default, string? icon = null, TailSide tail = TailSide.Top) : base(Radius.Row)
    {
        Label = new Label(words, Style.Tooltip);
        Icon = new Icon(icon, 56) { Active = icon is not null };
        Tail = tail;
    }

    public Label Label { get; }

    public Icon Icon { get; }

    protected override GameObject Layout() => new(GetType().Name)
    {
        Place = Place.Fit,
        Components = [new Row { Padding = (Space.L, 28), Gap = 10 }],
        Children = [Icon, Label],
    };
}

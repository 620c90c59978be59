namespace Game.Ui.Controls.Values;

/// <summary>A small pill with a short text: a multiplier, a rate or a count.</summary>
public sealed class TagPill(Gradient fill, Color textColor) : Component
{
    private readonly Icon _arrow = new("controls/rise", 24) { Active = false };

    public Label Label { get; } = new(Style.Tag.In(textColor));

    public string Text { get => Label.Text; set => Label.Text = value; }

    /// <summary>If positive, the text is green with an arrow up; if negative, red with an arrow down; if zero, plain.</summary>
    public int Trend
    {
        set
        {
            var color = value switch { > 0 => Palette.Good, < 0 => Palette.Bad, _ => textColor };
            Label.Color = color;
            _arrow.Color = color;
            _arrow.Active = value != 0;
            _arrow.GameObject.Rotation = value < 0 ? 180 : 0;
        }
    }

    public static TagPill Light() => new(Fills.Pearl, Palette.Plum800);

    public static TagPill Dark() => new(Palette.Plum900, Palette.White);

    protected override GameObject Layout() => new("Tag")
    {
        Place = Place.Centre(height: 44),
        Components = [new Box(fill, Corners.Round) { Rim = Elevation.ThinRim }, new Row { Padding = (15, 0), Gap = 4 }],
        Children = [_arrow, Label],
    };
}

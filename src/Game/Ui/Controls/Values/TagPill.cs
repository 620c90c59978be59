namespace Game.Ui.Controls.Values;

/// <summary>A few flat letters on a small pill with a rim: a multiplier, a rate, a count.</summary>
public sealed class TagPill(Gradient fill, Color textColor) : Component
{
    private readonly Icon _arrow = new("controls/rise", 24) { Active = false };

    public Label Label { get; } = new(Style.Tag.In(textColor));

    public string Text { get => Label.Text; set => Label.Text = value; }

    /// <summary>Above zero green with an arrow up, below zero red with one down, else plain.</summary>
    public int Trend
    {
        set
        {
            _arrow.Color = Label.Color = value switch { > 0 => Palette.Good, < 0 => Palette.Bad, _ => textColor };
            (_arrow.Active, _arrow.GameObject.Rotation) = (value != 0, value < 0 ? 180 : 0);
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

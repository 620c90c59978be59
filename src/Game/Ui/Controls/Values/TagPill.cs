namespace Game.Ui.Controls.Values;

/// <summary>A small pill with a short text: a multiplier, a rate or a count.</summary>
public sealed class TagPill : Component
{
    private readonly Icon _arrow = new("controls/rise", 24) { Active = false };
    private readonly Icon _picture = new(null, 34) { Active = false };

    public Label Label { get; } = new(Style.Tag);

    public string Text { get => Label.Text; set => Label.Text = value; }

    /// <summary>An icon before the text; null for none.</summary>
    public string? Picture
    {
        set
        {
            _picture.Key = value;
            _picture.Active = value is not null;
        }
    }

    /// <summary>If positive, the text is green with an arrow up; if negative, red with an arrow down; if zero, plain.</summary>
    public int Trend
    {
        set
        {
            var color = value switch { > 0 => Palette.Good, < 0 => Palette.Bad, _ => Palette.White };
            Label.Color = color;
            _arrow.Color = color;
            _arrow.Active = value != 0;
            _arrow.GameObject.Rotation = value < 0 ? 180 : 0;
        }
    }

    protected override GameObject Layout() => new("Tag")
    {
        Place = Place.Centre(height: 44),
        Components = [new Box(Palette.Plum900, Corners.Round) { Rim = Elevation.ThinRim }, new Row { Padding = (15, 0), Gap = 4 }],
        Children = [_arrow, _picture, Label],
    };
}

namespace Game.Ui.Controls.Values;

/// <summary>A value on a dark background: an icon, a text, and an optional tick or cross.</summary>
public sealed class ValueWell(string? icon, Words words = default, Color? color = null, float height = ValueWell.Low) : Component
{
    public const float Low = 56;
    public const float High = 68;

    private readonly Icon _sign = new(null, height * 0.66f) { Name = "Sign", Active = false };

    public Icon Icon { get; } = new(icon, height * 0.8f) { Active = icon is not null };

    public Label Label { get; } = new(words, Style.Plain(height * 0.56f, FontWeight.Bold).OneLine.In(color ?? Palette.White));

    public string Text { get => Label.Text; set => Label.Text = value; }

    /// <summary>For a condition: true shows a tick, false a cross, null neither.</summary>
    public bool? IsMet
    {
        set
        {
            _sign.Key = value == true ? "success" : "fail";
            _sign.Active = value is not null;
        }
    }

    protected override GameObject Layout() => new("Value")
    {
        Place = Place.Fit.AtLeast(height: height),
        Components = [new Well(), new Row { Padding = (icon is null ? 16 : 8, 0, 16, 0), Gap = Space.XS, Along = Align.Centre }],
        Children = [Icon, Label, _sign],
    };
}

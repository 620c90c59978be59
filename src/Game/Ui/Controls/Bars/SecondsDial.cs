namespace Game.Ui.Controls.Bars;

/// <summary>A countdown: the seconds as a large number on a disc, with a ring around it.</summary>
public sealed class SecondsDial(float diameter, int segments = 1) : Component
{
    private readonly Ring _ring = new(22) { FillColor = Palette.Best, Segments = segments, Place = Place.Inset((Insets)4) };
    private readonly Label _number = new(Style.Fat(diameter * 0.46f).OneLine) { Name = "Seconds", Place = Place.Inset((Insets)Space.L) };
    private readonly Gate.Integer _shown = new();

    public void Show(int seconds, float share)
    {
        _ring.Share = share;
        if (_shown.TryChange(seconds)) _number.Text = $"{seconds}";
    }

    protected override GameObject Layout() => new("Dial")
    {
        Place = Place.Square(diameter),
        Components = [new Box(Fills.Gauge, Corners.Round) { Rim = Elevation.Rim, Shadow = Elevation.Button }],
        Children = [_ring, _number],
    };
}

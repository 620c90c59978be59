namespace Game.Ui.Controls.Values;

/// <summary>A clock icon and the time left.</summary>
public sealed class Countdown(float height = 56) : Component
{
    private readonly Gate.Integer _secondsShown = new();

    public Label Label { get; } = new(Style.Plain(height * 0.56f, FontWeight.Bold).OneLine.Tabular.In(Palette.Best)) { Name = "Time" };

    /// <summary>May be called in every frame.</summary>
    public void Show(TimeSpan left)
    {
        if (_secondsShown.TryChange((int)Math.Floor(left.TotalSeconds))) Label.Text = left.ToOxaString(showZeroNum: true);
    }

    protected override GameObject Layout() => new("Countdown")
    {
        Place = Place.Fit,
        Components = [new Box(Palette.Plum900, Corners.Round) { Rim = Elevation.ThinRim }, new Row { Padding = (8, 4, 20, 4), Gap = 6 }],
        Children = [new Icon("time", height - 8), Label],
    };
}

namespace Game.Screens.Features.PhotoFeed.Wall;

/// <summary>One statistic on the wall: icon, value and caption.</summary>
public sealed class WoolBookStatCell(string icon, Words caption, Color color) : Component
{
    private readonly Label _value = new(Style.Number.OneLine.Left.In(color)) { Name = "Value", Place = Place.Inset(96, 8, 12, 42) };

    public string ValueText { get => _value.Text; set => _value.Text = value; }

    public void SetValue(double value, bool showSign = false) =>
        ValueText = (showSign && value >= 0 ? "+" : "") + value.ToOwnedOxaString();

    protected override GameObject Layout() => new("Figure")
    {
        Components = [new Well()],
        Children =
        [
            new Icon(icon, 72) { Place = Place.Left(Space.S, 72, 72) },
            _value,
            new Label(caption, Style.Note.OneLine) { Place = Place.Inset(98, 54, 12, 8) },
        ],
    };
}

namespace Game.Ui.Controls.Values;

/// <summary>A value with an icon, and a caption above it.</summary>
public sealed class Fact(string icon, Words caption, Color? color = null) : Component
{
    public Icon Icon { get; } = new(icon, 68) { Place = Place.Left(14, 68, 68) };

    public Label Caption { get; } = new(caption, Style.Note.OneLine) { Place = Place.Inset(92, 12, 16, 54) };

    public Label Value { get; } = new(Style.Figure.In(color ?? Palette.White)) { Name = "Value", Place = Place.Inset(92, 44, 16, 12) };

    protected override GameObject Layout() => new("Fact")
    {
        Place = Place.Grow().AtLeast(height: 104),
        Components = [new Well(Radius.Row)],
        Children = [Icon, Caption, Value],
    };
}

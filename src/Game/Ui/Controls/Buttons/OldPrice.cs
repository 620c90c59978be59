namespace Game.Ui.Controls.Buttons;

/// <summary>A price that a stroke of ink has crossed out.</summary>
public sealed class OldPrice(float size) : Label(Styles.Style.Plain(size, FontWeight.Bold).OneLine.In(Palette.OldPrice))
{
    protected override void OnAttached() => GameObject.AddChild(new Box(Palette.Ink, Corners.Round)
    {
        Place = Place.Inset(left: -8, right: -8) with { AnchorMin = new(0, 0.5f), AnchorMax = new(1, 0.5f), Size = new(16, 7) },
    }).GameObject.Rotation = 12;
}

/// <summary>The yellow tag over the upper right corner of something that has become cheaper.</summary>
public sealed class DiscountTag : Component
{
    public Label Label { get; } = new(Style.Flat(36).In(Palette.Ink)) { Place = Place.Inset(left: 4, right: 4) };

    protected override GameObject Layout() => new("Discount")
    {
        Place = Place.TopRight(-10, -23, 108, 50).Floating(),
        Rotation = -8,
        Components = [new Box(Palette.Money, 12) { Rim = Elevation.Rim }],
        Children = [Label],
    };
}

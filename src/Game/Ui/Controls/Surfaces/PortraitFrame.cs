namespace Game.Ui.Controls.Surfaces;

/// <summary>A round frame in the colour of tape. Its children are clipped to the circle.</summary>
public sealed class PortraitFrame(float diameter) : Graphic
{
    private readonly GameObject _inside = new("Inside") { Components = [new Mask(Corners.Round)] };

    public Color Ring { get; set => Change(ref field, value); } = Palette.Tape;

    protected override GameObject Body => _inside;

    protected override GameObject Layout() => new("PortraitFrame") { Place = Place.Square(diameter), Children = [_inside] };

    protected override void Build(Mesh mesh, Rect rect)
    {
        var radius = rect.Width / 2;
        mesh.AddDisc(rect.Centre - new Vector2(0, 4), radius + 10, Palette.Ink);
        mesh.AddBox(rect.Grow(5), Ring, Corners.Round, Elevation.Rim);
        mesh.AddDisc(rect.Centre, radius, Fills.Portrait);
    }
}

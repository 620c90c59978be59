namespace Game.Ui.Controls.Surfaces;

/// <summary>A dark background with beams of light, for a result. Its children are clipped to it.</summary>
public sealed class RayWell : Component
{
    protected override GameObject Layout() => new("Result")
    {
        Components = [new Well(Radius.Speech), new Mask(Radius.Speech)],
        Children = [new Rays(count: 18, opacity: 0.24f, Palette.Beams) { Place = Place.Square(1800) }],
    };
}

namespace Game.Ui.Controls.Surfaces;

/// <summary>A well with beams in it, for a result. Whatever lies in it is cut off at its edge.</summary>
public sealed class RayWell : Component
{
    protected override GameObject Layout() => new("Result")
    {
        Components = [new Well(Radius.Speech), new Mask(Radius.Speech)],
        Children = [new Rays(count: 18, opacity: 0.24f, Palette.Beams) { Place = Place.Square(1800) }],
    };
}

namespace Game.Ui.Loading;

/// <summary>Three dots that hop one after another, to show that something is under way.</summary>
public sealed class HoppingDots : Component
{
    private const float Diameter = 14;
    private const float Step = 24;
    private const float Rest = -5;

    protected override GameObject Layout() => new("Dots")
    {
        Place = Place.Centre(2 * Step + Diameter, Diameter),
        Components = [new LoadingViewDotsAnimation()],
        Children = [.. Enumerable.Range(-1, 3).Select(Dot)],
    };

    private static GameObject Dot(int index) =>
        new Box(Palette.White, Corners.Round) { Place = Place.Centre(Diameter, Diameter, index * Step, Rest) };
}

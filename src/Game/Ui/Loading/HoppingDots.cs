namespace Game.Ui.Loading;

/// <summary>Three dots that hop one after another, to show that something is under way.</summary>
public sealed class HoppingDots : Component
{
    private const float Diameter = 14;
    private const float Step = 24;
    private const float Hop = 20;
    private const float Rest = -5;
    private const float HopsPerSecond = 1.2f;

    protected override GameObject Layout() => new("Dots")
    {
        Place = Place.Centre(2 * Step + Diameter, Diameter),
        Children = [.. Enumerable.Range(-1, 3).Select(Dot)],
    };

    protected override void Update()
    {
        var dots = GameObject.Children;
        for (var i = 0; i < dots.Count; i++)
        {
            var height = Math.Max(0, Math.Sin(Math.Tau * Time.UnscaledElapsed * HopsPerSecond - i));
            dots[i].Position = dots[i].Position with { Y = Rest + Hop * (float)height };
        }
    }

    private static GameObject Dot(int index) =>
        new Box(Palette.White, Corners.Round) { Place = Place.Centre(Diameter, Diameter, index * Step, Rest) };
}

/*
 * Draws a paper tag as a mesh and puts the price label on it. Build adds the shapes from back to
 * front: ink outline, cream paper, hole and string. The larger left padding in Layout keeps the
 * label clear of the point and the hole.
 */
namespace Game.Screens.Features.PremiumOffer;

/// <summary>A price on a paper tag with a string.</summary>
public sealed class PriceTag : Graphic
{
    private const float Point = 32;
    private const float Edge = 6;
    private const float StringRadius = 110;

    private readonly Label _price = new(Style.Figure.In(Palette.Ink));

    public string Text { get => _price.Text; set => _price.Text = value; }

    protected override GameObject Layout() =>
        new("PriceTag") { Rotation = -9, Components = [new Row { Padding = (60, 0, 26, 0) }], Children = [_price] };

    protected override void Build(Mesh mesh, Rect rect)
    {
        // The hole is 34 from the left edge, just behind the line at 32 where the tag reaches its
        // full height.
        var hole = new Vector2(rect.Min.X + Point + 2, rect.Centre.Y);
        // The larger ink shape has to come first, so that the cream one covers all but a rim of
        // it.
        AddTag(mesh, rect.Grow(Edge), Palette.Ink);
        AddTag(mesh, rect, Palette.Cream);
        mesh.AddDisc(hole, 9, Palette.Ink);
        // The centre is one radius to the left of the hole, so the circle of the string runs
        // through the hole.
        mesh.AddArc(hole - new Vector2(StringRadius, 0), StringRadius, 5, from: 25, to: 90, Palette.Cream);
    }

    /// <summary>
    /// Five corners, starting at the tip on the left. In a rect from (0, 0) to (200, 84) they are
    /// (0, 42), (32, 84), (200, 84), (200, 0) and (32, 0).
    /// </summary>
    private static void AddTag(Mesh mesh, Rect rect, Color color) => mesh.AddPolygon(
        [
            new(rect.Min.X, rect.Centre.Y), new(rect.Min.X + Point, rect.Max.Y), rect.Max,
            new(rect.Max.X, rect.Min.Y), new(rect.Min.X + Point, rect.Min.Y),
        ],
        color);
}

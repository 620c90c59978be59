/*
 * Adds quads or triangles to a mesh for an image that is cut into nine cells or shown only in
 * part. AddSliced pairs each cell of the rectangle with the same cell of the sprite, and AddFilled
 * crops a quad or leaves the work to AddFan. Filled shapes take their texture coordinates from the
 * position within the whole picture, so filling uncovers the picture instead of stretching it.
 */
namespace Engine.Drawing.Rendering;

/// <summary>The triangles of sliced and partly filled images.</summary>
internal static class ImageShapes
{
    /// <summary>
    /// Eighths of a turn put a point on each corner, so the fan follows the outline of the
    /// rectangle.
    /// </summary>
    private const int Sectors = 8;

    public static void AddSliced(Mesh mesh, Rect rect, Vector2 spriteSize, Insets border)
    {
        var margins = new Vector2(border.Horizontal, border.Vertical);
        // Borders of 40 in a width of 30 are scaled by 0.75, so that they meet without
        // overlapping. Epsilon avoids 0 / 0 when there is neither border nor size.
        var squeeze = Vector2.Min(Vector2.One, rect.Size / Vector2.Max(margins, new Vector2(float.Epsilon)));
        var low = new Vector2(border.Left, border.Bottom);
        var high = new Vector2(border.Right, border.Top);
        ReadOnlySpan<Vector2> cuts = [rect.Min, rect.Min + low * squeeze, rect.Max - high * squeeze, rect.Max];
        ReadOnlySpan<Vector2> uvs = [Vector2.Zero, low / spriteSize, Vector2.One - high / spriteSize, Vector2.One];
        for (var cell = 0; cell < 9; cell++) mesh.AddQuad(Cell(cuts, cell), Color.White, Cell(uvs, cell));
    }

    /// <param name="shown">The visible area when the image is full.</param>
    /// <param name="picture">The area of the whole sprite.</param>
    public static void AddFilled(Mesh mesh, Rect shown, Rect picture, FillMethod method, float amount)
    {
        if (method is FillMethod.Clockwise or FillMethod.Anticlockwise)
        {
            AddFan(mesh, shown, picture, amount, method == FillMethod.Clockwise ? 1 : -1);
            return;
        }

        // At an amount of 0.25, a width of 200 loses 150 on the side opposite the start.
        var empty = shown.Size * (1 - amount);
        var filled = shown.Shrink(method switch
        {
            FillMethod.FromLeft => new Insets(Right: empty.X),
            FillMethod.FromRight => new Insets(Left: empty.X),
            FillMethod.FromBottom => new Insets(Top: empty.Y),
            FillMethod.FromTop => new Insets(Bottom: empty.Y),
            _ => default,
        });
        if (!filled.IsEmpty) mesh.AddQuad(filled, Color.White, Rect.Between(UvOf(filled.Min, picture), UvOf(filled.Max, picture)));
    }

    private static void AddFan(Mesh mesh, Rect shown, Rect picture, float amount, int direction)
    {
        int Add(Vector2 point) => mesh.AddVertex(new Vertex(point, Color.White, UvOf(point, picture)));

        int AddOnEdge(float turn)
        {
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
            // Dividing by the larger part moves the point from a circle to the edge of a square.
            // Turn 0 is the middle of the top, and 1/8 gives (1, 1), a corner.
            return Add(shown.Centre + new Vector2(sin * direction, cos) / MathF.Max(MathF.Abs(sin), MathF.Abs(cos)) * shown.Size / 2);
        }

        var centre = Add(shown.Centre);
        var last = AddOnEdge(0);
        for (var sector = 0f; sector < amount * Sectors; sector++)
        {
            // The last sector is cut short: an amount of 0.3 ends its triangles at 0.125, 0.25 and
            // 0.3.
            var next = AddOnEdge(MathF.Min((sector + 1) / Sectors, amount));
            mesh.AddTriangle(centre, last, next);
            last = next;
        }
    }

    private static Vector2 UvOf(Vector2 point, Rect picture) => (point - picture.Min) / picture.Size;

    /// <summary>
    /// Cells count along the rows, so cell 5 is row 1, column 2. Three cells on an axis need four
    /// cuts.
    /// </summary>
    private static Rect Cell(ReadOnlySpan<Vector2> cuts, int cell)
    {
        var (row, column) = Math.DivRem(cell, 3);
        return Rect.Between(new(cuts[column].X, cuts[row].Y), new(cuts[column + 1].X, cuts[row + 1].Y));
    }
}

namespace Engine.Drawing.Rendering;

/// <summary>
/// Builds the quads of a rounded box for the distance shader. They are split at the stops of the gradient. The core of the box needs
/// no distance shader, so it is drawn with plain colours, or not at all if it is hollow or covered.
/// </summary>
internal readonly record struct BoxShape(Rect Rect, Corners Corners, Gradient Fill, Rim Rim, float Outline, float Softness, float Pixel)
{
    // For a smaller core, an additional draw call costs more time than it saves.
    private const float MinCorePixels = 3000;

    // The distance from the corner of the rectangle to the rounded corner, on each axis, as a share of the radius.
    private const float CornerInset = 0.3f;

    private static readonly Shader DistanceShader = Shader.Get("Box");

    /// <summary>The part without edges: only the fill, or the empty inside of an outline.</summary>
    public Rect Core
    {
        get
        {
            var radius = MathF.Min(Corners.Largest, MathF.Min(Rect.Width, Rect.Height) / 2);
            return Rect.Shrink(radius * CornerInset + Outline + Softness / 2 + 2 * Pixel);
        }
    }

    public void AddTo(Mesh mesh)
    {
        if (Corners.Largest <= 0 && Rim.Width <= 0 && Outline <= 0 && Softness <= 0)
        {
            AddPlain(mesh, Rect);
        }
        else if (Outline > 0)
        {
            AddAround(mesh, Core);
        }
        else if (Core is { IsEmpty: false } core && core.Width * core.Height >= MinCorePixels * Pixel * Pixel)
        {
            AddPlain(mesh, core);
            AddAround(mesh, core);
        }
        else
        {
            AddAround(mesh, default);
        }
    }

    /// <summary>Adds the box without a rectangular hole.</summary>
    public void AddAround(Mesh mesh, Rect hole)
    {
        var outer = Rect.Grow(MathF.Max(Rim.Width, 0) + Softness / 2 + 2 * Pixel);
        var min = Vector2.Max(hole.Min, outer.Min);
        var max = Vector2.Min(hole.Max, outer.Max);
        if (min.X >= max.X || min.Y >= max.Y)
        {
            mesh.Use(DistanceShader);
            AddArea(mesh, outer.Min, outer.Max);
            return;
        }

        mesh.Use(DistanceShader, hole: Rect.Between(min, max));

        // Eight pieces instead of four, because T-junctions would leave single pixels empty when the box is rotated.
        ReadOnlySpan<Vector2> cuts = [outer.Min, min, max, outer.Max];
        for (var piece = 0; piece < 9; piece++)
        {
            var (row, column) = Math.DivRem(piece, 3);
            if ((row, column) != (1, 1)) AddArea(mesh, new(cuts[column].X, cuts[row].Y), new(cuts[column + 1].X, cuts[row + 1].Y));
        }
    }

    /// <summary>Adds the area of the hole, which is only drawn while the box in front of it is faded.</summary>
    public void AddHidden(Mesh mesh, Rect hole)
    {
        mesh.Use(DistanceShader, isHiddenWhenOpaque: true);
        AddArea(mesh, hole.Min, hole.Max);
    }

    private void AddPlain(Mesh mesh, Rect area)
    {
        mesh.Use(Shader.Solid, Fill.IsOpaque);
        AddArea(mesh, area.Min, area.Max);
    }

    private void AddArea(Mesh mesh, Vector2 min, Vector2 max)
    {
        var axis = Fill.IsHorizontal ? 0 : 1;
        if (Fill.Start != Fill.Middle || Fill.Middle != Fill.End)
        {
            ReadOnlySpan<float> stops = Fill.IsHorizontal ? [0, Fill.MiddleAt, 1] : [1, Fill.MiddleAt, 0];
            foreach (var stop in stops)
            {
                var cut = Origin + stop * GradientLength;
                if (cut <= min[axis] || cut >= max[axis]) continue;
                AddQuad(mesh, min, max.WithElement(axis, cut));
                min[axis] = cut;
            }
        }

        AddQuad(mesh, min, max);
    }

    private float Origin => Fill.IsHorizontal ? Rect.Min.X : Rect.Max.Y;

    private float GradientLength => Fill.IsHorizontal ? LengthOr(Rect.Width) : -LengthOr(Rect.Height);

    private float LengthOr(float side) => Fill.Length > 0 ? Fill.Length : side;

    private void AddQuad(Mesh mesh, Vector2 min, Vector2 max) =>
        mesh.AddQuad(VertexAt(min), VertexAt(new(min.X, max.Y)), VertexAt(max), VertexAt(new(max.X, min.Y)));

    private Vertex VertexAt(Vector2 point) =>
        new(point, Fill.At(((Fill.IsHorizontal ? point.X : point.Y) - Origin) / GradientLength), point - Rect.Centre)
        {
            Uv1 = new Vector4(Rect.Size / 2, Outline > 0 ? -Outline : Rim.Width, Softness),
            Uv2 = Corners.FittedTo(Rect.Size),
            Uv3 = new Vector4(Rim.Color.R, Rim.Color.G, Rim.Color.B, 1) * Rim.Color.A,
        };
}

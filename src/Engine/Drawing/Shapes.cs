/*
 * Builds boxes, polygons and arcs as triangles whose edges fade out across one pixel. Boxes and
 * their shadows are left to BoxShape. Polygons and arcs get their outline from AddFringe, which
 * lays down an inner and an outer vertex for each corner, and then fill the inside by computing
 * the indices of the inner ones. That order of vertices must not change without the index
 * arithmetic in both callers.
 */
namespace Engine.Drawing;

/// <summary>Adds antialiased shapes to a mesh.</summary>
public static class Shapes
{
    private const float DegreesPerPiece = 6;

    private static float Pixel => 1 / Screen.PixelsPerUnit;

    extension(Mesh mesh)
    {
        /// <summary>Adds the shape that a <see cref="Box"/> with these values draws.</summary>
        public void AddBox(Rect rect, Gradient fill, Corners corners = default,
            Rim rim = default, Shadow shadow = default, float outline = 0, float softness = 0)
        {
            if (rect.IsEmpty) return;
            var body = new BoxShape(rect, corners, fill, rim, outline, softness, Pixel);
            // The shadow goes in first so that the body is drawn over it.
            if (shadow.Color.A > 0) AddShadow(mesh, body, shadow);
            body.AddTo(mesh);
        }

        /// <summary>Adds a polygon. The corners have to be clockwise, and each visible from their average.</summary>
        public void AddPolygon(ReadOnlySpan<Vector2> corners, Color color)
        {
            mesh.Use(texture: null);
            var middle = Vector2.Zero;
            foreach (var corner in corners) middle += corner / corners.Length;
            var hub = mesh.AddVertex(new Vertex(middle, color));
            AddFringe(mesh, corners, color);
            // The hub directly precedes the fringe, so the inner vertex of corner i is hub + 1 + 2
            // * i.
            for (var i = 0; i < corners.Length; i++) mesh.AddTriangle(hub, hub + 1 + 2 * i, hub + 1 + 2 * ((i + 1) % corners.Length));
        }

        /// <summary>Adds a part of a ring with straight ends. Angles are in degrees, clockwise from the top.</summary>
        public void AddArc(Vector2 centre, float radius, float width, float from, float to, Color color)
        {
            if (to <= from) return;
            // An arc of 20 degrees gets 4 pieces of 5 degrees. The cap at 360 limits the stack
            // allocation below to 122 corners.
            var pieces = (int)MathF.Ceiling(Math.Min(to - from, 360) / DegreesPerPiece);
            Span<Vector2> corners = stackalloc Vector2[2 * pieces + 2];
            for (var i = 0; i <= pieces; i++)
            {
                var (sin, cos) = MathF.SinCos(float.DegreesToRadians(float.Lerp(from, to, (float)i / pieces)));
                corners[i] = centre + new Vector2(sin, cos) * (radius + width / 2);
                // The outer edge fills the span from the front and the inner edge from the back,
                // which makes one clockwise outline.
                corners[^(i + 1)] = centre + new Vector2(sin, cos) * (radius - width / 2);
            }

            mesh.Use(texture: null);
            var first = AddFringe(mesh, corners, color);
            // The inner vertex of the last corner, which lies opposite the first one at the arc's
            // start. The loop walks from both ends towards the middle, one quad per piece.
            var last = first + 2 * (corners.Length - 1);
            for (var step = 0; step < 2 * pieces; step += 2) Join(mesh, first + step, first + step + 2, last - step - 2, last - step);
        }
    }

    // Adds two vertices per corner, half a pixel inside and outside it, with an edge between them that fades out. Returns the first one.
    private static int AddFringe(Mesh mesh, ReadOnlySpan<Vector2> corners, Color color)
    {
        var first = mesh.Vertices.Length;
        for (var i = 0; i < corners.Length; i++)
        {
            var before = Outwards(corners[(i + corners.Length - 1) % corners.Length], corners[i]);
            var after = Outwards(corners[i], corners[(i + 1) % corners.Length]);
            // Moves both adjacent edges by half a pixel: at a right angle the normals (1, 0) and
            // (0, 1) give (1, 1) half pixels. The minimum of 0.5 keeps very sharp corners from
            // growing long spikes.
            var mitre = (before + after) / Math.Max(1 + Vector2.Dot(before, after), 0.5f) * Pixel / 2;
            mesh.AddVertex(new Vertex(corners[i] - mitre, color));
            mesh.AddVertex(new Vertex(corners[i] + mitre, color.WithAlpha(0)));
        }

        for (var i = 0; i < corners.Length; i++)
        {
            var own = first + 2 * i;
            var next = first + 2 * ((i + 1) % corners.Length);
            Join(mesh, own, own + 1, next + 1, next);
        }

        return first;
    }

    /// <summary>
    /// The normal to the left of the direction, which is outside for clockwise corners. Equal
    /// points give zero, as normalising a zero vector would give NaN.
    /// </summary>
    private static Vector2 Outwards(Vector2 from, Vector2 to) =>
        from == to ? default : Vector2.Normalize(new(from.Y - to.Y, to.X - from.X));

    private static void Join(Mesh mesh, int first, int second, int third, int fourth)
    {
        mesh.AddTriangle(first, second, third);
        mesh.AddTriangle(third, fourth, first);
    }

    private static void AddShadow(Mesh mesh, in BoxShape body, Shadow shadow)
    {
        var area = body.Rect with { Y = body.Rect.Y - shadow.Drop };
        var shape = new BoxShape(area, body.Corners, shadow.Color, default, 0, shadow.Blur, body.Pixel);
        // An opaque, filled body hides the shadow behind its core, so the shadow is built around
        // that. Otherwise it could show through and is added whole.
        if (body.Fill.IsOpaque && body.Outline <= 0 && body.Core is { IsEmpty: false } core)
        {
            shape.AddAround(mesh, core);
            shape.AddHidden(mesh, core);
        }
        else
        {
            shape.AddTo(mesh);
        }
    }
}

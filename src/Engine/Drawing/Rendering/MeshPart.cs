namespace Engine.Drawing.Rendering;

/// <summary>A range of a mesh's triangles with the same texture and material.</summary>
internal sealed class MeshPart(Mesh mesh)
{
    private int _firstIndex;
    private Vector2 _min, _max;

    public int FirstVertex { get; private set; }

    public int VertexCount { get; private set; }

    public int IndexCount { get; set; }

    public Span<Vertex> Vertices => mesh.Vertices.Slice(FirstVertex, VertexCount);

    public ReadOnlySpan<int> Indices => mesh.Indices.Slice(_firstIndex, IndexCount);

    public Rect Bounds => Rect.Between(_min, _max);

    public int Version { get; private set; }

    public Texture? Texture { get; set; }

    public Material? Material { get; set; }

    public Shader? Shader { get; set; }

    public bool IsOpaque { get; set; }

    /// <summary>Whether an opaque part of the same mesh covers it, so that it is needed only while the graphic is faded.</summary>
    public bool IsHiddenWhenOpaque { get; set; }

    /// <summary>An area inside the bounds that no triangle touches.</summary>
    public Rect Hole { get; set; }

    public Sprite? Sprite { get; set; }

    /// <summary>The area of the whole sprite, with its transparent margins.</summary>
    public Rect SpriteArea { get; set; }

    public bool IsTrimmed { get; set; }

    public RasterChoice Rasters => field ??= new RasterChoice();

    /// <summary>Its index in the draw list of the last frame in which it was drawn.</summary>
    public int DrawnAt { get; set; }

    public void Restart(int firstVertex, int firstIndex)
    {
        FirstVertex = firstVertex;
        VertexCount = 0;
        _firstIndex = firstIndex;
        IndexCount = 0;
        Texture = null;
        Material = null;
        Shader = null;
        Sprite = null;
        IsOpaque = false;
        IsTrimmed = false;
        IsHiddenWhenOpaque = false;
        Hole = default;
        Version++;
    }

    public void Include(Vector2 point)
    {
        _min = VertexCount == 0 ? point : Vector2.Min(_min, point);
        _max = VertexCount == 0 ? point : Vector2.Max(_max, point);
        VertexCount++;
    }

    /// <summary>Whether it is one quad that fills its bounds and has no translucent corner.</summary>
    public bool IsSolidQuad()
    {
        if (Vertices is not [var first, var second, var third, var fourth]) return false;
        return (first.PackedColor & second.PackedColor & third.PackedColor & fourth.PackedColor) >> 24 == 255
            && first.Position == _min && second.Position == _min with { Y = _max.Y }
            && third.Position == _max && fourth.Position == _max with { Y = _min.Y };
    }

    /// <summary>Moves the quad of a trimmed sprite.</summary>
    public void PlaceQuad(Vector2 min, Vector2 max)
    {
        _min = min;
        _max = max;
        foreach (ref var vertex in Vertices) vertex.Position = min * (Vector2.One - vertex.Uv) + max * vertex.Uv;
    }
}

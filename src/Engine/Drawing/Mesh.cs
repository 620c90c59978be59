using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>
/// The triangles of a graphic, in local coordinates. They are drawn in the order in which they were added, with the texture and
/// material of the last call of Use. A triangle can only use vertices that were added after that call.
/// </summary>
public sealed class Mesh
{
    private static readonly Rect WholeTexture = new(0, 0, 1, 1);

    private readonly List<Vertex> _vertices = [];
    private readonly List<int> _indices = [];
    private readonly List<MeshPart> _parts = [];
    private int _partCount;
    private MeshPart? _current;

    public Span<Vertex> Vertices => CollectionsMarshal.AsSpan(_vertices);

    public ReadOnlySpan<int> Indices => CollectionsMarshal.AsSpan(_indices);

    internal ReadOnlySpan<MeshPart> Parts => CollectionsMarshal.AsSpan(_parts)[.._partCount];

    /// <summary>The area of all triangles.</summary>
    internal Rect Bounds
    {
        get
        {
            Rect? bounds = null;
            foreach (var part in Parts)
            {
                if (part.IndexCount > 0) bounds = bounds?.Union(part.Bounds) ?? part.Bounds;
            }

            return bounds ?? default;
        }
    }

    public void Clear()
    {
        _vertices.Clear();
        _indices.Clear();
        _partCount = 0;
        _current = null;
    }

    /// <summary>
    /// The index of the part with that triangle, or 0. All triangles of a part have the same texture and material.
    /// </summary>
    public int PartOf(int triangle)
    {
        var end = 0;
        for (var part = 0; part < _partCount; part++)
        {
            end += _parts[part].IndexCount;
            if (triangle * 3 < end) return part;
        }

        return 0;
    }

    /// <summary>
    /// Sets the texture (null for plain colours) and the material (null for that of the graphic) of the following triangles.
    /// </summary>
    public void Use(Texture? texture, Material? material = null)
    {
        if (_current is { Sprite: null, Shader: null } current && current.Texture == texture && current.Material == material) return;
        var part = StartPart();
        part.Texture = texture;
        part.Material = material;
    }

    /// <summary>Sets the sprite of the following triangles. It is rasterised for that size; texture coordinates are from 0 to 1.</summary>
    public void Use(Sprite sprite, Vector2 size)
    {
        var part = StartPart();
        if (sprite.Texture is { } texture)
        {
            part.Texture = texture;
            return;
        }

        part.Sprite = sprite;
        part.SpriteArea = new Rect(0, 0, size.X, size.Y);
    }

    /// <summary>Adds a sprite that fills a rectangle. Only its visible pixels are drawn, so this is the quickest way to draw one.</summary>
    public void AddSprite(Sprite sprite, Rect area, Color color, Material? material = null)
    {
        var previous = _current is { Sprite: null } ? _current : null;
        Use(sprite, area.Size);
        _current!.SpriteArea = area;
        _current.IsTrimmed = true;
        _current.Material = material;
        AddQuad(area, color);
        Use(previous?.Texture, previous?.Material);
    }

    public int AddVertex(in Vertex vertex)
    {
        (_current ?? StartPart()).Include(vertex.Position);
        _vertices.Add(vertex);
        return _vertices.Count - 1;
    }

    public void AddTriangle(int first, int second, int third)
    {
        _indices.Add(first);
        _indices.Add(second);
        _indices.Add(third);
        _current!.IndexCount += 3;
    }

    /// <summary>The corners have to be in order, clockwise or counter-clockwise.</summary>
    public void AddQuad(in Vertex first, in Vertex second, in Vertex third, in Vertex fourth)
    {
        var start = AddVertex(first);
        AddVertex(second);
        AddVertex(third);
        AddVertex(fourth);
        AddTriangle(start, start + 1, start + 2);
        AddTriangle(start + 2, start + 3, start);
    }

    public void AddQuad(Rect area, Color color) => AddQuad(area, color, WholeTexture);

    public void AddQuad(Rect area, Color color, Rect uv) => AddQuad(
        new Vertex(area.Min, color, uv.Min),
        new Vertex(new(area.Min.X, area.Max.Y), color, new(uv.Min.X, uv.Max.Y)),
        new Vertex(area.Max, color, uv.Max),
        new Vertex(new(area.Max.X, area.Min.Y), color, new(uv.Max.X, uv.Min.Y)));

    /// <summary>Sets one of the engine's own shaders for the following triangles. An opaque part has to fill its bounds.</summary>
    internal void Use(Shader shader, bool isOpaque = false, bool isHiddenWhenOpaque = false, Rect hole = default)
    {
        var part = StartPart();
        part.Shader = shader;
        part.IsOpaque = isOpaque;
        part.IsHiddenWhenOpaque = isHiddenWhenOpaque;
        part.Hole = hole;
    }

    // Parts are reused in order, so that a part shows its old picture until the new one is rasterised.
    private MeshPart StartPart()
    {
        if (_current is not { VertexCount: 0 })
        {
            if (_partCount == _parts.Count) _parts.Add(new MeshPart(this));
            _current = _parts[_partCount];
            _partCount++;
        }

        _current.Restart(_vertices.Count, _indices.Count);
        return _current;
    }
}

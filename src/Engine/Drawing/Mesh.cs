using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>
/// The triangles of a graphic, in its own coordinates. They are drawn in the order of adding, with whatever was last given to Use;
/// a triangle may only join vertices that were added since then.
/// </summary>
public sealed class Mesh
{
    private static readonly Rect WholeTexture = new(0, 0, 1, 1);

    private readonly List<Vertex> _vertices = [];
    private readonly List<int> _indices = [];
    private readonly List<MeshPart> _parts = [];
    private int _partCount;
    private MeshPart? _open;

    public Span<Vertex> Vertices => CollectionsMarshal.AsSpan(_vertices);

    public ReadOnlySpan<int> Indices => CollectionsMarshal.AsSpan(_indices);

    internal ReadOnlySpan<MeshPart> Parts => CollectionsMarshal.AsSpan(_parts)[.._partCount];

    public void Clear()
    {
        _vertices.Clear();
        _indices.Clear();
        (_partCount, _open) = (0, null);
    }

    /// <summary>What follows shows this texture (null: plain colours), through this material (null: that of the graphic).</summary>
    public void Use(Texture? texture, Material? material = null)
    {
        if (_open is { Sprite: null, Shader: null } open && open.Texture == texture && open.Material == material) return;
        var part = Open();
        (part.Texture, part.Material) = (texture, material);
    }

    /// <summary>What follows shows a whole sprite between the coordinates 0 and 1, sharp when it is of that size.</summary>
    public void Use(Sprite sprite, Vector2 size)
    {
        var part = Open();
        if (sprite.Texture is { } texture) part.Texture = texture;
        else (part.Sprite, part.SpriteArea) = (sprite, new Rect(0, 0, size.X, size.Y));
    }

    /// <summary>Shows a sprite in a rectangle. Only its visible pixels are drawn, which makes this the quickest way.</summary>
    public void AddSprite(Sprite sprite, Rect area, Color color, Material? material = null)
    {
        var previous = _open is { Sprite: null } ? _open : null;
        Use(sprite, area.Size);
        (_open!.SpriteArea, _open.IsTrimmed, _open.Material) = (area, true, material);
        AddQuad(area, color);
        Use(previous?.Texture, previous?.Material);
    }

    public int AddVertex(in Vertex vertex)
    {
        (_open ?? Open()).Include(vertex.Position);
        _vertices.Add(vertex);
        return _vertices.Count - 1;
    }

    public void AddTriangle(int first, int second, int third)
    {
        _indices.Add(first);
        _indices.Add(second);
        _indices.Add(third);
        _open!.IndexCount += 3;
    }

    /// <summary>The corners in turn, either way round.</summary>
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

    /// <summary>What follows is drawn by one of the engine's own shaders. An opaque part has to fill its bounds.</summary>
    internal void Use(Shader shader, bool isOpaque = false, bool showsOnlyThrough = false)
    {
        var part = Open();
        (part.Shader, part.IsOpaque, part.ShowsOnlyThrough) = (shader, isOpaque, showsOnlyThrough);
    }

    // Parts are reused by position, so that a part goes on showing its old picture until the new one is rasterised.
    private MeshPart Open()
    {
        if (_open is not { VertexCount: 0 })
        {
            if (_partCount == _parts.Count) _parts.Add(new MeshPart(this));
            _open = _parts[_partCount++];
        }

        _open.Restart(_vertices.Count, _indices.Count);
        return _open;
    }
}

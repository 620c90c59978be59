/*
 * Walks the tree of game objects and turns each visible part of a graphic's mesh into a draw item.
 * Visit passes the alpha and the clip area down the tree, the first Add chooses texture, shader
 * and opacity for each part, and the second Add works out the pixels and the signature. Parts with
 * a sprite need a raster first, and Rasterised moves their quad to fit it. Collect must set the
 * screen, scale and globals before the walk, since the other methods read them from fields.
 */
using System.Runtime.InteropServices;

namespace Engine.Drawing.Rendering;

/// <summary>Collects the visible graphics of the canvas, from back to front.</summary>
internal sealed class DrawList(RasterCache rasters)
{
    // Graphics this close outside their mask are already prepared, so that rows are complete when they scroll into view.
    private const float LookAheadUnits = 400;

    // For fewer pixels, an additional draw call without blending costs more time than it saves.
    private const int MinUnblendedPixels = 2000;
    /// <summary>
    /// At this alpha a full channel is 255 / 512 = 0.498, which rounds to 0 in eight bits.
    /// </summary>
    private const float MinAlpha = 1 / 512f;

    private readonly List<DrawItem> _items = [];
    private ShaderValues _globals = null!;
    private PixelRect _screen;
    private float _pixelsPerUnit;

    /// <summary>Whether a graphic keeps showing the raster of its last frame until a better one is ready.</summary>
    public bool KeepsRasterChoices { get; init; } = true;

    /// <summary>
    /// Valid until the next Collect, which refills the list.
    /// </summary>
    public ReadOnlySpan<DrawItem> Items => CollectionsMarshal.AsSpan(_items);

    /// <summary>The number of pixels whose picture has not been rasterised yet.</summary>
    public long MissingPixels { get; private set; }

    public void Collect(GameObject canvas, PixelRect screen)
    {
        _screen = screen;
        _pixelsPerUnit = Screen.PixelsPerUnit;
        _globals = Shader.Globals;
        MissingPixels = 0;
        _items.Clear();
        Visit(canvas, 1, new ClipArea(screen));
    }

    private void Visit(GameObject node, float alpha, ClipArea clip)
    {
        if (!node.Active) return;
        Mask? mask = null;
        // Groups and masks are read before any graphic is added, so the order of the components on
        // an object does not matter for its alpha. Alphas multiply: 0.5 inside 0.5 gives 0.25. Of
        // several enabled masks, the last one counts.
        foreach (var component in node.ComponentSpan)
        {
            if (component is Group { Enabled: true } group) alpha *= group.Alpha;
            if (component is Mask { Enabled: true } enabled) mask = enabled;
        }

        var toPixels = node.LocalToCanvas * Matrix3x2.CreateScale(_pixelsPerUnit);
        // A scale of zero gives a determinant of zero, and infinite or NaN values fail the test
        // too. The children are skipped as well, as they inherit the alpha and the transform.
        if (alpha < MinAlpha || !float.IsNormal(toPixels.GetDeterminant())) return;

        foreach (var component in node.ComponentSpan)
        {
            if (component is Graphic { Enabled: true } graphic)
                Add(graphic, toPixels, alpha, graphic.Maskable ? clip : new ClipArea(_screen));
        }

        // The mask narrows the clip only after the object's own graphics were added, so it affects
        // the children alone.
        if (mask is not null) clip = clip.Within(mask.Area, mask.Corners, toPixels);
        if (clip.Scissor.IsEmpty) return;
        foreach (var child in node.ChildSpan) Visit(child, alpha, clip);
    }

    private void Add(Graphic graphic, Matrix3x2 toPixels, float alpha, in ClipArea clip)
    {
        var tint = graphic.Tint;
        tint.A *= alpha;
        // With 2 pixels per unit this reaches 800 pixels beyond the mask. A graphic out there
        // still gets its mesh and asks for its rasters, but the other Add then drops its items
        // because their bounds are empty.
        var near = clip.Scissor.Grown((int)(LookAheadUnits * _pixelsPerUnit));
        if (tint.A < MinAlpha || !PixelRect.Around(graphic.GameObject.Rect, toPixels).Overlaps(near)) return;

        if (!rasters.RequiresExactSizes) toPixels = graphic.Steady(toPixels);
        if (graphic.SnapsToPixels && IsOneToOne(toPixels)) toPixels.Translation = Nearest(toPixels.Translation);
        foreach (var part in graphic.MeshFor(_pixelsPerUnit).Parts)
        {
            if (part.IndexCount == 0 || (part.IsHiddenWhenOpaque && tint.A >= 1)) continue;
            var texture = part.Texture;
            var isOpaque = part.IsOpaque;
            var isExact = false;
            if (part.Sprite is not null)
            {
                // Must come before IsSolidQuad and the bounds are read, because it can move the
                // quad. Without a texture the part is left out of this frame.
                if (Rasterised(part, toPixels, clip) is not { Texture: not null } raster) continue;
                texture = raster.Texture;
                isOpaque = raster.IsOpaque && part.IsSolidQuad();
                isExact = part.IsTrimmed && FitsPixels(part, raster, toPixels);
            }

            // A shader set on the part rules out any material. Otherwise the part's material goes
            // before the graphic's.
            var material = part.Shader is null ? part.Material ?? graphic.Material : null;
            var shader = part.Shader ?? material?.Shader ?? (texture is null ? Shader.Solid : Shader.Plain);
            // Blending, scissor and round clip are only provisional here; the other Add replaces
            // them once the bounds are known.
            var state = new DrawState(shader, material, texture, true, _screen, null, isExact && material is null,
                material is null ? null : graphic.PropertyBlock);
            // With a material, its shader decides whether the part is opaque, whatever the raster
            // says.
            if (material is not null) isOpaque = shader.IsOpaque && part.IsSolidQuad();
            Add(new DrawItem { Part = part, ToPixels = toPixels, Tint = Vertex.Pack(tint), State = state }, clip, isOpaque && tint.A >= 1);
        }
    }

    private void Add(DrawItem item, in ClipArea clip, bool isOpaque)
    {
        var whole = PixelRect.Around(item.Part.Bounds, item.ToPixels).Intersect(_screen);
        item.Bounds = whole.Intersect(clip.Scissor);
        if (item.Bounds.IsEmpty) return;

        var round = clip.RoundFor(item.Bounds);
        // An opaque item of 50 x 40 pixels is drawn without blending, one of 40 x 40 is not.
        isOpaque &= round is null && item.Bounds.Size >= MinUnblendedPixels;
        if (isOpaque && item.ToPixels.IsUpright) item.Cover = PixelRect.Inside(item.Part.Bounds, item.ToPixels).Intersect(item.Bounds);
        if (!item.Part.Hole.IsEmpty && item.ToPixels.IsUpright) item.Hole = PixelRect.Inside(item.Part.Hole, item.ToPixels);
        // If the mask cuts nothing off, the scissor is the whole screen. Items under different
        // masks then have equal states and can share a draw call.
        item.State = item.State with { Blends = !isOpaque, RoundClip = round, Scissor = whole == item.Bounds ? _screen : clip.Scissor };

        var inputs = item.State.Inputs(_globals).Signature();
        // Computed last, when the state is final. Damage compares it with that of the previous
        // frame, so anything that changes the look but is missing here would not be redrawn.
        item.Signature = HashCode.Combine(item.Part.Version, item.ToPixels, item.Tint, item.State, item.State.Texture?.Version, inputs);
        _items.Add(item);
    }

    private Raster? Rasterised(MeshPart part, in Matrix3x2 toPixels, in ClipArea clip)
    {
        var area = part.SpriteArea;
        if (area.IsEmpty) return null;
        // A new choice remembers nothing, so the raster of the last frame has no influence.
        var choice = KeepsRasterChoices ? part.Rasters : new RasterChoice();
        var raster = choice.Choose(rasters, part, area.Size * toPixels.Stretch, area.Size * _pixelsPerUnit);
        // Only pixels inside the clip count, so pictures prepared ahead outside the mask add
        // nothing.
        if (raster is null) MissingPixels += PixelRect.Around(part.Bounds, toPixels).Intersect(clip.Scissor).Size;
        else if (part.IsTrimmed) Place(part, raster, toPixels);
        return raster;
    }

    private void Place(MeshPart part, Raster raster, in Matrix3x2 toPixels)
    {
        var origin = part.SpriteArea.Min;
        // The size of a texel in local units: 100 units across 200 texels give 0.5.
        var texel = part.SpriteArea.Size / raster.Key.Size;
        if (FitsPixels(part, raster, toPixels))
        {
            // Aligns texels with pixels, so that the picture is not blurred by interpolation.
            var start = Vector2.Transform(origin, toPixels);
            // The shift is in pixels and is divided by the scale to get local units: from 10.3 to
            // 10 at a scale of 2 is -0.15.
            origin += (Nearest(start) - start) / new Vector2(toPixels.M11, toPixels.M22);
            texel = new Vector2(1 / _pixelsPerUnit);
        }

        var area = raster.Area;
        part.PlaceQuad(origin + texel * new Vector2(area.Left, area.Bottom), origin + texel * new Vector2(area.Right, area.Top));
    }

    private bool FitsPixels(MeshPart part, Raster raster, in Matrix3x2 toPixels) =>
        IsOneToOne(toPixels) && Vector2.DistanceSquared(part.SpriteArea.Size * _pixelsPerUnit, raster.Key.Size) < 1;

    /// <summary>
    /// Adds slightly more than a half, so that a value just below it through float error, such as
    /// 2.4995, still goes up to 3.
    /// </summary>
    private static Vector2 Nearest(Vector2 pixel) => new(MathF.Floor(pixel.X + 0.501f), MathF.Floor(pixel.Y + 0.501f));

    /// <summary>
    /// Allows a deviation of 0.0001 in scale, which is 0.1 pixels over a length of 1000.
    /// </summary>
    private bool IsOneToOne(in Matrix3x2 toPixels) =>
        toPixels.IsUpright && Vector2.DistanceSquared(toPixels.Stretch / _pixelsPerUnit, Vector2.One) < 1e-8f;
}

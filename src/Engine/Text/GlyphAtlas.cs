using SkiaSharp;

namespace Engine.Text;

/// <summary>A rasterised glyph. Its box is relative to the pen, as a multiple of the text's size. A blank glyph has no page.</summary>
internal readonly record struct GlyphPicture(Texture? Page, Rect Box, Rect Uv);

/// <summary>Rasterises glyphs at the sizes that are needed, and keeps them in textures.</summary>
internal sealed class GlyphAtlas
{
    private const int PageSize = 1024;
    private const int Margin = 1;
    private const int ShelfStep = 8;
    private const int SizesPerOctave = 4;
    private const float MaxPixels = 256;

    // Glyphs are rasterised larger than they are shown. They then stay sharp when they are rotated, scaled or between pixels,
    // and animations need no new ones. Large text needs less of that.
    private const float Oversampling = 1.7f;
    private const float MaxExtraPixels = 24;

    private readonly Dictionary<Key, GlyphPicture> _pictures = [];
    private readonly List<Shelf> _shelves = [];
    private Texture? _page;
    private int _pageUsed;

    /// <summary>Loads the text libraries and the typeface, and compiles their code. Runs on a worker while the window opens.</summary>
    public static void WarmUp()
    {
        var layout = new TextLayout();
        var style = new TextStyle(32, FontWeight.Bold);
        layout.SetText("<b>0</b>", style, readTags: true);
        layout.Measure(float.PositiveInfinity);
        new GlyphAtlas().Get(Typeface.Of(style.Weight), layout.Shaped.Glyphs[0].Id, style.Size, stroke: 0.1f);
    }

    /// <param name="pixels">The size of the text on the screen.</param>
    /// <param name="stroke">The width of a round stroke along the outline, as a multiple of the size.</param>
    /// <param name="drop">The distance to a second copy drawn below, as a multiple of the size; 0 for none.</param>
    public GlyphPicture Get(Typeface typeface, ushort glyph, float pixels, float stroke, float drop = 0)
    {
        var wanted = Math.Clamp(Math.Min(pixels * Oversampling, pixels + MaxExtraPixels), 4, MaxPixels);
        var key = new Key(typeface.Weight, glyph, (int)MathF.Ceiling(MathF.Log2(wanted) * SizesPerOctave), stroke, drop);
        if (_pictures.TryGetValue(key, out var known)) return known;
        var picture = Rasterise(typeface, key);
        _pictures[key] = picture;
        return picture;
    }

    private GlyphPicture Rasterise(Typeface typeface, Key key)
    {
        var size = MathF.Pow(2, (float)key.SizeStep / SizesPerOctave);
        using var font = new SKFont(typeface.Outlines, size) { Hinting = SKFontHinting.None };
        using var outline = font.GetGlyphPath(key.Glyph);
        if (outline is null or { IsEmpty: true }) return default;

        var ink = SKRect.Inflate(outline.Bounds, key.Stroke * size / 2 + Margin, key.Stroke * size / 2 + Margin);
        ink.Bottom += key.Drop * size;
        var bounds = SKRectI.Ceiling(ink, outwards: true);
        using var bitmap = new SKBitmap(new SKImageInfo(bounds.Width, bounds.Height, SKColorType.Alpha8));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Translate(-bounds.Left, -bounds.Top);
        Draw(canvas, outline, key.Stroke * size);
        canvas.Translate(0, key.Drop * size);
        if (key.Drop > 0) Draw(canvas, outline, key.Stroke * size);

        var (page, x, y) = FindRoom(bounds.Width, bounds.Height);
        page.Write(x, y, bounds.Width, bounds.Height, bitmap.GetPixelSpan());
        var extent = new Vector2(bounds.Width, bounds.Height);
        return new GlyphPicture(
            page,
            new Rect(new Vector2(bounds.Left, -bounds.Bottom) / size, extent / size),
            new Rect(new Vector2(x, y + extent.Y) / PageSize, extent with { Y = -extent.Y } / PageSize));
    }

    private static void Draw(SKCanvas canvas, SKPath outline, float stroke)
    {
        using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round, StrokeWidth = stroke };
        canvas.DrawPath(outline, paint);
        paint.IsStroke = true;
        if (stroke > 0) canvas.DrawPath(outline, paint);
    }

    private (Texture Page, int X, int Y) FindRoom(int width, int height)
    {
        height = (height + ShelfStep - 1) / ShelfStep * ShelfStep;
        var shelf = _shelves.FindLast(shelf => shelf.Height == height && shelf.Used + width <= PageSize) ?? AddShelf(height);
        shelf.Used += width;
        return (shelf.Page, shelf.Used - width, shelf.Y);
    }

    private Shelf AddShelf(int height)
    {
        if (_page is null || _pageUsed + height > PageSize)
        {
            _page = new Texture(PageSize, PageSize, TextureFormat.Alpha) { Name = "Glyphs" };
            _pageUsed = 0;
        }

        _shelves.Add(new Shelf(_page, _pageUsed, height));
        _pageUsed += height;
        return _shelves[^1];
    }

    private readonly record struct Key(FontWeight Weight, ushort Glyph, int SizeStep, float Stroke, float Drop);

    private sealed record Shelf(Texture Page, int Y, int Height)
    {
        public int Used { get; set; }
    }
}

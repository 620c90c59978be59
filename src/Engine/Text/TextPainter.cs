/*
 * Turns the glyphs of a fitted TextLayout into quads. Paint goes through all lines once per pass,
 * PaintLine moves a pen along a line, and PaintGlyph adds what the glyph contributes to the
 * current pass. Letter and rim pictures come from the GlyphAtlas, while underlines and strikes are
 * plain quads. The layout must already be fitted to the rectangle, since nothing here calls Fit.
 */
namespace Engine.Text;

/// <summary>Adds a fitted text to a mesh: first all rims, so that none covers a letter, then letters, then sprites.</summary>
internal readonly struct TextPainter(Mesh mesh, TextLayout layout, Color color, Color rimColor, Material? spriteMaterial)
{
    private const string IconFolder = "icons/";
    private const float Slant = 0.2f;
    private const float StrikeHeight = 0.3f;
    private const float StrikeWidth = 0.1f;
    private const float UnderlineDepth = 0.16f;
    private const float UnderlineWidth = 0.07f;

    private readonly GlyphAtlas _atlas = World.Local<GlyphAtlas>();
    private readonly float _pixelsPerUnit = Screen.PixelsPerUnit;

    /// <summary>Underlines do not follow the size of single letters.</summary>
    private float LineSize => layout.Shaped.Styles[0].Size * layout.Scale;

    /// <summary>
    /// Paint counts through these values, so their order is the drawing order.
    /// </summary>
    private enum Pass { Rims, Letters, SpritesAndLines }

    public void Paint(Rect rect)
    {
        for (var pass = Pass.Rims; pass <= Pass.SpritesAndLines; pass++)
        {
            for (var line = 0; line < layout.Lines.Count; line++) PaintLine(pass, layout.Lines[line], layout.Origin(line, rect), rect);
        }
    }

    private void PaintLine(Pass pass, TextLine line, Vector2 pen, Rect rect)
    {
        var glyphs = layout.Shaped.Glyphs;
        var extraSpace = layout.ExtraSpace(line, rect);
        var end = line.End;

        // Otherwise the lines below and through a text would extend beyond its last word.
        while (line.Mark == LineMark.None && end > line.Start && glyphs[end - 1].IsBlank) end--;
        for (var i = line.Start; i < end; i++)
        {
            // A blank takes its share of the justified line's free width here, so underlines and
            // strikes span the widened gap too.
            var width = glyphs[i].Advance * layout.Scale + (glyphs[i].IsBlank ? extraSpace : 0);
            PaintGlyph(pass, glyphs[i], pen, width);
            pen.X += width;
        }

        if (line.Mark == LineMark.None) return;
        // The mark follows the line's last glyph, blank or not, because trailing blanks are
        // dropped only from lines without a mark.
        var last = glyphs[Math.Max(line.Start, line.End - 1)];
        var mark = layout.Shaped.MarkAfter(last, line.Mark);
        PaintGlyph(pass, mark, pen, mark.Advance * layout.Scale);
    }

    private void PaintGlyph(Pass pass, Glyph glyph, Vector2 pen, float width)
    {
        var style = layout.Shaped.Styles[glyph.Style];
        var size = style.Size * layout.Scale;
        var fill = style.Color ?? color;
        if (pass == Pass.SpritesAndLines && glyph.Sprite is { } name)
        {
            // A square as wide as the glyph's advance, with its middle at the height size *
            // Baseline above the baseline.
            var area = new Rect(pen.X, pen.Y + size * LetteringMeasures.Baseline - width / 2, width, width);
            // A name without a slash is looked up in the icon folder: "coin" becomes "icons/coin".
            // White replaces the text colour.
            mesh.AddSprite(Sprite.Get(name.Contains('/') ? name : IconFolder + name), area, Color.White, spriteMaterial);
        }
        else if (pass == Pass.SpritesAndLines)
        {
            if (style.Struck) AddLine(pen, width, size * StrikeHeight, size * StrikeWidth, fill);
            // With a LineSize of 50, the middle of the underline is 8 below the baseline and it is
            // 3.5 thick.
            if (style.Underlined) AddLine(pen, width, LineSize * -UnderlineDepth, LineSize * UnderlineWidth, fill);
        }

        // Comes after the lines, so that blanks are underlined and struck as well.
        if (glyph.Sprite is not null || glyph.IsBlank) return;
        // The pen is a copy, so the offset moves this picture only and not the glyphs after it.
        pen += glyph.Offset * layout.Scale;
        var pixels = size * _pixelsPerUnit;
        if (pass == Pass.Letters)
        {
            Add(_atlas.Get(style.Typeface, glyph.Id, pixels, style.Lettering.Stroke), pen, size, style.Italic, fill);
        }
        else if (pass == Pass.Rims && style.Lettering == Lettering.Fat)
        {
            var rim = _atlas.Get(style.Typeface, glyph.Id, pixels, LetteringMeasures.Rim(size), LetteringMeasures.Drop);
            // Multiplying by the letter's alpha lets the rim fade with it: a rim of 1 around a
            // letter of 0.5 is drawn at 0.5.
            Add(rim, pen, size, style.Italic, rimColor.WithAlpha(rimColor.A * fill.A));
        }
    }

    /// <param name="height">Of the middle of the line, above the baseline.</param>
    private void AddLine(Vector2 pen, float width, float height, float thickness, Color fill)
    {
        mesh.Use(texture: null);
        mesh.AddQuad(new Rect(pen.X, pen.Y + height - thickness / 2, width, thickness), fill);
    }

    private void Add(GlyphPicture picture, Vector2 pen, float size, bool isItalic, Color tint)
    {
        if (picture.Page is null) return;
        var box = picture.Box;
        var uv = picture.Uv;
        mesh.Use(picture.Page);
        mesh.AddQuad(
            Corner(box.Left, box.Bottom, uv.Left, uv.Bottom), Corner(box.Left, box.Top, uv.Left, uv.Top),
            Corner(box.Right, box.Top, uv.Right, uv.Top), Corner(box.Right, box.Bottom, uv.Right, uv.Bottom));

        // Italics are sheared about the baseline: a corner 0.7 above it moves right by 0.14, one
        // below it moves left, both times the size.
        Vertex Corner(float x, float y, float u, float v) =>
            new(pen + new Vector2(isItalic ? x + y * Slant : x, y) * size, tint, new(u, v));
    }
}

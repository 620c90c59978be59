namespace Engine.Text;

/// <summary>What is drawn at the end of a line, after its glyphs.</summary>
internal enum LineMark : byte { None, Hyphen, Ellipsis }

/// <summary>The glyphs from <paramref name="Start"/> up to <paramref name="End"/>, and the size of the largest of them.</summary>
internal readonly record struct TextLine(int Start, int End, float Width, float Size, LineMark Mark);

/// <summary>Breaks a shaped text into lines. A word that is wider than a line is broken only on request.</summary>
internal sealed class LineBreaker(ShapedText text)
{
    /// <summary>Allows for rounding errors when a text gets exactly the width that it needs.</summary>
    public const float Tolerance = 0.05f;

    private const int SearchSteps = 9;

    public List<TextLine> Lines { get; } = [];
    public float Widest { get; private set; }

    public void Break(float maxWidth, bool hyphenate = true, bool splitsWords = false)
    {
        Lines.Clear();
        Widest = 0;
        var glyphs = text.Glyphs;
        for (var start = 0; start < glyphs.Count;)
        {
            var end = EndOfLine(start, maxWidth + Tolerance, hyphenate, splitsWords);
            AddLine(start, end);
            start = end;
        }
    }

    /// <summary>Makes the lines about equally long without adding one. Uses hyphens only if it needs them for that.</summary>
    public void Balance(float maxWidth)
    {
        var count = Lines.Count;
        if (count < 2 || float.IsInfinity(maxWidth)) return;
        maxWidth = Math.Max(maxWidth, Widest);
        Break(maxWidth, hyphenate: false);
        BreakNarrowest(maxWidth, count, hyphenate: Lines.Count > count || Widest > maxWidth + Tolerance);
    }

    /// <summary>Finds the smallest width that needs at most <paramref name="maxLines"/>, by bisection, and breaks the text there.</summary>
    public void BreakNarrowest(float maxWidth, int maxLines, bool hyphenate)
    {
        var tooNarrow = 0f;
        for (var step = 0; step < SearchSteps; step++)
        {
            var middle = (tooNarrow + maxWidth) / 2;
            Break(middle, hyphenate);
            if (Lines.Count <= maxLines) maxWidth = middle;
            else tooNarrow = middle;
        }

        Break(maxWidth, hyphenate);
    }

    /// <summary>Cuts off what does not fit, and ends these lines with an ellipsis.</summary>
    public void Truncate(float maxWidth)
    {
        for (var i = 0; i < Lines.Count; i++)
        {
            var line = Lines[i];
            if (line.Width <= maxWidth + Tolerance) continue;
            var end = line.Start;
            var width = text.MarkAfter(text.Glyphs[line.Start], LineMark.Ellipsis).Advance;
            while (end < line.End && width + text.Glyphs[end].Advance <= maxWidth)
            {
                width += text.Glyphs[end].Advance;
                end++;
            }

            Lines[i] = line with { End = end, Width = width, Mark = LineMark.Ellipsis };
        }
    }

    private int EndOfLine(int start, float maxWidth, bool hyphenate, bool splitsWords)
    {
        var glyphs = text.Glyphs;
        var width = 0f;
        var lastBreak = 0;
        for (var i = start; i < glyphs.Count; i++)
        {
            var glyph = glyphs[i];
            if (glyph.Break == BreakKind.LineFeed) return i + 1;
            width += glyph.Advance;
            if (!glyph.IsBlank && width > maxWidth && lastBreak > 0) return lastBreak;
            if (splitsWords && !glyph.IsBlank && width > maxWidth && i > start) return i;
            var mayBreak = glyph.Break == BreakKind.SoftHyphen
                ? hyphenate && (lastBreak == 0 || width + text.MarkAfter(glyph, LineMark.Hyphen).Advance <= maxWidth)
                : glyph.Break != BreakKind.None;
            if (mayBreak) lastBreak = i + 1;
        }

        return glyphs.Count;
    }

    private void AddLine(int start, int end)
    {
        var glyphs = text.Glyphs;
        var last = glyphs[end - 1];
        var mark = last.Break == BreakKind.SoftHyphen && end < glyphs.Count ? LineMark.Hyphen : LineMark.None;
        float pen = 0, width = 0, size = 0;
        for (var i = start; i < end; i++)
        {
            pen += glyphs[i].Advance;
            if (!glyphs[i].IsBlank) width = pen;
            size = Math.Max(size, text.Styles[glyphs[i].Style].Size);
        }

        if (mark != LineMark.None) width += text.MarkAfter(last, mark).Advance;
        Lines.Add(new TextLine(start, end, width, size, mark));
        Widest = Math.Max(Widest, width);
    }
}

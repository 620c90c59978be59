namespace Engine.Text;

/// <summary>What a line shows after its glyphs.</summary>
internal enum LineMark : byte { None, Hyphen, Ellipsis }

/// <summary>The glyphs from <paramref name="Start"/> up to <paramref name="End"/>, and the size of the largest of them.</summary>
internal readonly record struct TextLine(int Start, int End, float Width, float Size, LineMark Mark);

/// <summary>Breaks a shaped text into lines. A word that is wider than the room stays whole unless it may be split.</summary>
internal sealed class LineBreaker(ShapedText text)
{
    /// <summary>Rounding must not break a text that was given exactly the room it asked for.</summary>
    public const float Tolerance = 0.05f;

    private const int SearchSteps = 9;

    public List<TextLine> Lines { get; } = [];
    public float Widest { get; private set; }

    public void Break(float room, bool hyphenate = true, bool splitsWords = false)
    {
        Lines.Clear();
        Widest = 0;
        var glyphs = text.Glyphs;
        for (var start = 0; start < glyphs.Count;)
        {
            var end = EndOfLine(start, room + Tolerance, hyphenate, splitsWords);
            AddLine(start, end);
            start = end;
        }
    }

    /// <summary>Keeps the number of lines and makes them about equally long, without hyphens where that costs no line.</summary>
    public void Balance(float room)
    {
        var count = Lines.Count;
        if (count < 2 || float.IsInfinity(room)) return;
        room = Math.Max(room, Widest);
        Break(room, hyphenate: false);
        Narrow(room, count, hyphenate: Lines.Count > count || Widest > room + Tolerance);
    }

    /// <summary>Breaks in the narrowest room that gives no more than so many lines.</summary>
    public void Narrow(float room, int count, bool hyphenate)
    {
        var tooNarrow = 0f;
        for (var step = 0; step < SearchSteps; step++)
        {
            var middle = (tooNarrow + room) / 2;
            Break(middle, hyphenate);
            if (Lines.Count <= count) room = middle;
            else tooNarrow = middle;
        }

        Break(room, hyphenate);
    }

    /// <summary>Has an ellipsis stand for what is too much for the room in each line.</summary>
    public void Cut(float room)
    {
        for (var i = 0; i < Lines.Count; i++)
        {
            var line = Lines[i];
            if (line.Width <= room + Tolerance) continue;
            var (end, width) = (line.Start, text.MarkAfter(text.Glyphs[line.Start], LineMark.Ellipsis).Advance);
            while (end < line.End && width + text.Glyphs[end].Advance <= room) width += text.Glyphs[end++].Advance;
            Lines[i] = line with { End = end, Width = width, Mark = LineMark.Ellipsis };
        }
    }

    private int EndOfLine(int start, float room, bool hyphenate, bool splitsWords)
    {
        var glyphs = text.Glyphs;
        var width = 0f;
        var lastBreak = 0;
        for (var i = start; i < glyphs.Count; i++)
        {
            var glyph = glyphs[i];
            if (glyph.Break == BreakKind.LineFeed) return i + 1;
            width += glyph.Advance;
            if (!glyph.IsBlank && width > room && lastBreak > 0) return lastBreak;
            if (splitsWords && !glyph.IsBlank && width > room && i > start) return i;
            var mayBreak = glyph.Break == BreakKind.SoftHyphen
                ? hyphenate && (lastBreak == 0 || width + text.MarkAfter(glyph, LineMark.Hyphen).Advance <= room)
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

using System.Text;

namespace Engine.Text;

/// <summary>
/// The layout of a text field: without tags, kerning and ligatures, so that a long text can be laid out again after each keystroke.
/// Lengths are canvas units.
/// </summary>
internal sealed class TypedText
{
    private const int TabLength = 4;

    private readonly List<Line> _lines = [];
    private Typeface _typeface = Typeface.Of(FontWeight.Medium);
    private string _text = "";
    private float _size;

    public int LineCount => _lines.Count;

    /// <param name="width">Lines wrap at this width. With an infinite width the whole text, including its line ends, is one line.</param>
    public void LayOut(string text, FontWeight weight, float size, float width)
    {
        _text = text;
        _typeface = Typeface.Of(weight);
        _size = size;
        _lines.Clear();
        var start = float.IsInfinity(width) ? 0 : AddWrappedLines(width);
        _lines.Add(new Line(start, text.Length, IsWrapped: false));
    }

    public int LineOf(int index)
    {
        var low = 0;
        var high = _lines.Count - 1;
        while (low < high)
        {
            var middle = (low + high + 1) / 2;
            if (_lines[middle].Start <= index) low = middle;
            else high = middle - 1;
        }

        return low;
    }

    public int StartOf(int line) => _lines[line].Start;

    /// <summary>The last caret position in the line. After the last character of a wrapped line, the caret is in the next line.</summary>
    public int EndOf(int line)
    {
        var end = _lines[line].End;
        if (!_lines[line].IsWrapped) return end;
        return char.IsLowSurrogate(_text[end - 1]) ? end - 2 : end - 1;
    }

    /// <summary>The distance between the start of the line and the character at the index.</summary>
    public float DistanceTo(int line, int index)
    {
        var x = 0f;
        for (var i = _lines[line].Start; i < Math.Min(index, _lines[line].End);)
        {
            i += Read(i, out _, out var advance);
            x += advance;
        }

        return x;
    }

    /// <summary>The caret position that is nearest to this distance from the start of the line.</summary>
    public int IndexAt(int line, float x)
    {
        var i = _lines[line].Start;
        while (i < EndOf(line))
        {
            var length = Read(i, out _, out var advance);
            if (x < advance / 2) break;
            x -= advance;
            i += length;
        }

        return i;
    }

    /// <summary>Draws the part of the line that is inside the area.</summary>
    public void Draw(Mesh mesh, int line, Vector2 baseline, Rect area, Color color)
    {
        var atlas = World.Local<GlyphAtlas>();
        var pixels = _size * Screen.PixelsPerUnit;
        for (var i = _lines[line].Start; i < _lines[line].End && baseline.X < area.Right;)
        {
            i += Read(i, out var rune, out var advance);
            if (baseline.X + advance > area.Left && !Rune.IsWhiteSpace(rune) && !Rune.IsControl(rune))
                Draw(mesh, atlas.Get(_typeface, _typeface.GlyphOf(rune.Value).Id, pixels, 0), baseline, area, color);
            baseline.X += advance;
        }
    }

    /// <returns>Where the last line starts.</returns>
    private int AddWrappedLines(float maxWidth)
    {
        var start = 0;
        var wordStart = 0;
        var lineWidth = 0f;
        var wordWidth = 0f;
        for (int i = 0, next; i < _text.Length; i = next)
        {
            next = i + Read(i, out var rune, out var advance);
            if (rune.Value is '\n' or '\r')
            {
                if (rune.Value == '\r' && next < _text.Length && _text[next] == '\n') next++;
                _lines.Add(new Line(start, i, IsWrapped: false));
                start = next;
                wordStart = next;
                lineWidth = 0;
                wordWidth = 0;
                continue;
            }

            var isSpace = Rune.IsWhiteSpace(rune);
            if (!isSpace && lineWidth + advance > maxWidth && i > start)
            {
                // A word that is wider than the line is split.
                if (wordStart == start)
                {
                    wordStart = i;
                    wordWidth = 0;
                }

                _lines.Add(new Line(start, wordStart, IsWrapped: true));
                start = wordStart;
                lineWidth = wordWidth;
            }

            lineWidth += advance;
            wordWidth += advance;
            if (!isSpace) continue;
            wordStart = next;
            wordWidth = 0;
        }

        return start;
    }

    private void Draw(Mesh mesh, GlyphPicture picture, Vector2 pen, Rect area, Color color)
    {
        if (picture.Page is null) return;
        var box = new Rect(pen + picture.Box.Min * _size, picture.Box.Size * _size);
        var shown = box.Intersect(area);
        if (shown.IsEmpty) return;
        var texels = picture.Uv.Size / box.Size;
        mesh.Use(picture.Page);
        mesh.AddQuad(shown, color, new Rect(picture.Uv.Min + (shown.Min - box.Min) * texels, shown.Size * texels));
    }

    /// <returns>How many characters the letter at that index takes.</returns>
    private int Read(int index, out Rune rune, out float advance)
    {
        Rune.DecodeFromUtf16(_text.AsSpan(index), out rune, out var length);
        var isTab = rune.Value == '\t';
        advance = _typeface.GlyphOf(Rune.IsControl(rune) ? ' ' : rune.Value).Advance * _size * (isTab ? TabLength : 1);
        return length;
    }

    /// <param name="IsWrapped">The line ends without a line end in the text.</param>
    private readonly record struct Line(int Start, int End, bool IsWrapped);
}

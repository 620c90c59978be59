using System.Text;

namespace Engine.Text;

/// <summary>
/// A text letter for letter: no tags, no kerning, no joined letters. That makes it quick enough to lay out a long one anew at every
/// keystroke. Lengths are canvas units.
/// </summary>
internal sealed class TypedText
{
    private const int TabLength = 4;

    private readonly List<Line> _lines = [];
    private Typeface _typeface = Typeface.Of(FontWeight.Medium);
    private string _text = "";
    private float _size;

    public int LineCount => _lines.Count;

    /// <param name="room">Lines are broken at this width; an infinite one keeps the whole text, line ends too, in a single line.</param>
    public void LayOut(string text, FontWeight weight, float size, float room)
    {
        (_text, _typeface, _size) = (text, Typeface.Of(weight), size);
        _lines.Clear();
        var (start, lastBreak) = (0, 0);
        var (width, widthAtBreak) = (0f, 0f);
        for (int i = 0, next; i < text.Length; i = next)
        {
            next = i + Read(i, out var rune, out var advance);
            if (float.IsInfinity(room)) continue;
            if (rune.Value is '\n' or '\r')
            {
                if (rune.Value == '\r' && next < text.Length && text[next] == '\n') next++;
                _lines.Add(new Line(start, i, IsBroken: false));
                (start, lastBreak, width) = (next, next, 0);
                continue;
            }

            width += advance;
            if (width > room && i > start && !Rune.IsWhiteSpace(rune))
            {
                var end = lastBreak > start ? lastBreak : i;
                width -= lastBreak > start ? widthAtBreak : width - advance;
                _lines.Add(new Line(start, end, IsBroken: true));
                (start, lastBreak) = (end, end);
            }

            if (Rune.IsWhiteSpace(rune)) (lastBreak, widthAtBreak) = (next, width);
        }

        _lines.Add(new Line(start, text.Length, IsBroken: false));
    }

    public int LineOf(int index)
    {
        var (low, high) = (0, _lines.Count - 1);
        while (low < high)
        {
            var middle = (low + high + 1) / 2;
            if (_lines[middle].Start <= index) low = middle;
            else high = middle - 1;
        }

        return low;
    }

    public int StartOf(int line) => _lines[line].Start;

    /// <summary>The last place for the caret in that line. After a broken one's last letter it would stand in the next.</summary>
    public int EndOf(int line)
    {
        var (_, end, isBroken) = _lines[line];
        if (!isBroken) return end;
        return char.IsLowSurrogate(_text[end - 1]) ? end - 2 : end - 1;
    }

    /// <summary>How far the gap before that index lies from the start of its line.</summary>
    public float GapAt(int line, int index)
    {
        var x = 0f;
        for (var i = _lines[line].Start; i < Math.Min(index, _lines[line].End);)
        {
            i += Read(i, out _, out var advance);
            x += advance;
        }

        return x;
    }

    /// <summary>The gap nearest to that distance from the start of the line.</summary>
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

    /// <summary>Draws what of the line lies inside the area.</summary>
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

    private void Draw(Mesh mesh, GlyphPicture picture, Vector2 pen, Rect area, Color color)
    {
        if (picture.Page is null) return;
        var box = new Rect(pen + picture.Box.Min * _size, picture.Box.Size * _size);
        var shown = Rect.Between(Vector2.Max(box.Min, area.Min), Vector2.Min(box.Max, area.Max));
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

    /// <param name="IsBroken">The text goes on without a line end.</param>
    private readonly record struct Line(int Start, int End, bool IsBroken);
}

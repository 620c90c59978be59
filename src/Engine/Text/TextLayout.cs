using System.Runtime.InteropServices;

namespace Engine.Text;

/// <summary>A text fitted into an area: its lines, and the factor by which it was shrunk.</summary>
internal sealed class TextLayout
{
    private const float MinScale = 0.3f;
    private const float MinScaleOfOneLine = 0.75f;
    private const float MaxScaleOfTwoLines = 0.86f;
    private const float ShrinkStep = 0.96f;

    private readonly LineBreaker _breaker;
    private TextStyle _style = new(0);
    private Vector2? _room;

    public TextLayout() => _breaker = new LineBreaker(Shaped);

    public ShapedText Shaped { get; } = new();
    public List<TextLine> Lines => _breaker.Lines;
    public float Scale { get; private set; } = 1;

    /// <summary>The size of all lines after shrinking.</summary>
    public Vector2 Size => new Vector2(_breaker.Widest, UnscaledHeight()) * Scale;

    /// <summary>The part of a line's free width that is to the left of it.</summary>
    private float ShareOnTheLeft => _style.Align switch { TextAlign.Centre => 0.5f, TextAlign.Right => 1, _ => 0 };

    public void SetText(string text, TextStyle style, bool readTags)
    {
        _style = style;
        _room = null;
        Shaped.Shape(text, style, readTags);
    }

    /// <summary>
    /// The size when the height is not limited. A line that shrinks keeps its height, so that what is below it does not move.
    /// </summary>
    public Vector2 Measure(float width)
    {
        Fit(new Vector2(width, float.PositiveInfinity));
        return Size with { Y = Math.Max(Size.Y, _style.Size * _style.LineHeight) };
    }

    /// <summary>Breaks and shrinks the text. Width and height of the room may be infinite.</summary>
    public void Fit(Vector2 room)
    {
        if (_room == room) return;
        _room = room;
        Scale = 1;
        if (_style.Fit == TextFit.Wrap)
        {
            Wrap(room);
            return;
        }

        if (_style.Fit == TextFit.WrapOnly)
        {
            _breaker.Break(room.X, splitsWords: true);
            return;
        }

        _breaker.Break(float.PositiveInfinity);
        if (_style.Fit == TextFit.Truncate) _breaker.Truncate(room.X);
        if (_style.Fit is TextFit.Overflow or TextFit.Truncate) return;
        Scale = ScaleFor(room.X);
        if (_style.Fit == TextFit.ShrinkThenBreak && Scale < MinScaleOfOneLine && Lines.Count == 1) BreakInTwo(room.X);
    }

    /// <summary>
    /// Whether the text is larger than the room even after shrinking. The spacing above and below the lines does not count.
    /// </summary>
    public bool Overflows(Vector2 room)
    {
        Fit(room);
        return Size.X > room.X + LineBreaker.Tolerance || (Lines.Count > 1 && IsHigherThan(room.Y));
    }

    /// <summary>The position in the rectangle where a line starts, on its baseline.</summary>
    public Vector2 Origin(int line, Rect rect)
    {
        var freeHeight = rect.Height - Size.Y;
        var y = rect.Top - _style.VerticalAlign switch { VerticalAlign.Top => 0, VerticalAlign.Middle => freeHeight / 2, _ => freeHeight };
        for (var i = 0; i < line; i++) y -= Lines[i].Size * _style.LineHeight * Scale;
        y -= Lines[line].Size * (_style.LineHeight / 2 + LetteringMeasures.Baseline) * Scale;
        var freeWidth = rect.Width - Lines[line].Width * Scale;
        var x = rect.X + freeWidth * ShareOnTheLeft;
        return new Vector2(x, y);
    }

    /// <summary>By how much a justified line widens each of its spaces.</summary>
    public float ExtraSpace(TextLine line, Rect rect)
    {
        if (_style.Align != TextAlign.Justified || line.End == Shaped.Glyphs.Count) return 0;
        var glyphs = CollectionsMarshal.AsSpan(Shaped.Glyphs)[line.Start..line.End];
        if (glyphs[^1].Break == BreakKind.LineFeed) return 0;

        var spaces = 0;
        while (glyphs is [.. var rest, { IsBlank: true }]) glyphs = rest;
        foreach (var glyph in glyphs)
        {
            if (glyph.IsBlank) spaces++;
        }

        return spaces == 0 ? 0 : Math.Max(0, rect.Width - line.Width * Scale) / spaces;
    }

    /// <summary>The x position before the character at that index, for a text of one line.</summary>
    public float CaretPosition(int index, Rect rect)
    {
        if (Lines.Count == 0) return rect.X + rect.Width * ShareOnTheLeft;
        var offset = 0f;
        foreach (var glyph in Shaped.Glyphs)
        {
            if (glyph.Source < index) offset += glyph.Advance;
        }

        return Origin(0, rect).X + offset * Scale;
    }

    private void Wrap(Vector2 room)
    {
        while (!TryWrap(room) && Scale > MinScale) Scale = Math.Max(MinScale, Scale * ShrinkStep);

        _breaker.Balance(room.X / Scale);
    }

    private bool TryWrap(Vector2 room)
    {
        _breaker.Break(room.X / Scale);
        return _breaker.Widest <= room.X / Scale + LineBreaker.Tolerance && (Lines.Count < 2 || !IsHigherThan(room.Y));
    }

    private void BreakInTwo(float width)
    {
        _breaker.BreakNarrowest(_breaker.Widest, maxLines: 2, hyphenate: true);
        if (Lines.Count == 2) Scale = Math.Min(MaxScaleOfTwoLines, ScaleFor(width));
    }

    private float ScaleFor(float width) =>
        _breaker.Widest <= width + LineBreaker.Tolerance ? 1 : Math.Max(MinScale, width / _breaker.Widest);

    private bool IsHigherThan(float height) => Size.Y - (_style.LineHeight - 1) * _style.Size * Scale > height + LineBreaker.Tolerance;

    private float UnscaledHeight()
    {
        var height = 0f;
        foreach (var line in Lines) height += line.Size;
        return height * _style.LineHeight;
    }
}

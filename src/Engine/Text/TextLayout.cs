namespace Engine.Text;

/// <summary>A text fitted into a room: its lines, and by how much it had to shrink.</summary>
internal sealed class TextLayout
{
    private const float SmallestScale = 0.3f;
    private const float BreakBelow = 0.75f;
    private const float LargestBroken = 0.86f;
    private const float ShrinkStep = 0.96f;

    private readonly LineBreaker _breaker;
    private TextStyle _style = new(0);
    private Vector2? _room;

    public TextLayout() => _breaker = new LineBreaker(Shaped);

    public ShapedText Shaped { get; } = new();
    public List<TextLine> Lines => _breaker.Lines;
    public float Scale { get; private set; } = 1;

    /// <summary>What the lines take after shrinking.</summary>
    public Vector2 Size => new Vector2(_breaker.Widest, UnscaledHeight()) * Scale;

    public void SetText(string text, TextStyle style, bool readTags)
    {
        _style = style;
        _room = null;
        Shaped.Shape(text, style, readTags);
    }

    /// <summary>The size in a room of any height. A line that shrinks keeps its height, so that its neighbours stay in place.</summary>
    public Vector2 Measure(float width)
    {
        Fit(new Vector2(width, float.PositiveInfinity));
        return Size with { Y = Math.Max(Size.Y, _style.Size * _style.LineHeight) };
    }

    /// <summary>Either side of the room may be infinite.</summary>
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

        _breaker.Break(_style.Fit == TextFit.Flow ? room.X : float.PositiveInfinity, splitsWords: true);
        if (_style.Fit == TextFit.Flow) return;
        if (_style.Fit == TextFit.Cut) _breaker.Cut(room.X);
        if (_style.Fit is TextFit.Overflow or TextFit.Cut) return;
        Scale = ScaleFor(room.X);
        if (_style.Fit == TextFit.ShrinkThenBreak && Scale < BreakBelow && Lines.Count == 1) BreakInTwo(room.X);
    }

    /// <summary>Whether the text sticks out of the room even after shrinking. The air above and below its lines may.</summary>
    public bool Overflows(Vector2 room)
    {
        Fit(room);
        return Size.X > room.X + LineBreaker.Tolerance || (Lines.Count > 1 && IsHigherThan(room.Y));
    }

    /// <summary>Where the line's pen starts in the rectangle; y is the baseline.</summary>
    public Vector2 Origin(int line, Rect rect)
    {
        var spare = rect.Height - Size.Y;
        var y = rect.Top - _style.VerticalAlign switch { VerticalAlign.Top => 0, VerticalAlign.Middle => spare / 2, _ => spare };
        for (var i = 0; i < line; i++) y -= Lines[i].Size * _style.LineHeight * Scale;
        y -= Lines[line].Size * (_style.LineHeight / 2 + LetteringMeasures.Baseline) * Scale;
        spare = rect.Width - Lines[line].Width * Scale;
        return new Vector2(rect.X + _style.Align switch { TextAlign.Left => 0, TextAlign.Centre => spare / 2, _ => spare }, y);
    }

    /// <summary>Where a single line has the gap before that index of its text.</summary>
    public float GapAt(int index, Rect rect)
    {
        if (Lines.Count == 0) return rect.X + rect.Width * (int)_style.Align / 2;
        var offset = 0f;
        foreach (var glyph in Shaped.Glyphs) offset += glyph.Source < index ? glyph.Advance : 0;
        return Origin(0, rect).X + offset * Scale;
    }

    private void Wrap(Vector2 room)
    {
        for (; ; Scale = Math.Max(SmallestScale, Scale * ShrinkStep))
        {
            _breaker.Break(room.X / Scale);
            var fits = _breaker.Widest <= room.X / Scale + LineBreaker.Tolerance && (Lines.Count < 2 || !IsHigherThan(room.Y));
            if (fits || Scale <= SmallestScale) break;
        }

        _breaker.Balance(room.X / Scale);
    }

    private void BreakInTwo(float width)
    {
        _breaker.Narrow(_breaker.Widest, 2, hyphenate: true);
        if (Lines.Count == 2) Scale = Math.Min(LargestBroken, ScaleFor(width));
    }

    private float ScaleFor(float width) =>
        _breaker.Widest <= width + LineBreaker.Tolerance ? 1 : Math.Max(SmallestScale, width / _breaker.Widest);

    private bool IsHigherThan(float height) => Size.Y - (_style.LineHeight - 1) * _style.Size * Scale > height + LineBreaker.Tolerance;

    private float UnscaledHeight()
    {
        var height = 0f;
        foreach (var line in Lines) height += line.Size;
        return height * _style.LineHeight;
    }
}

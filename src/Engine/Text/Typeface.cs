using HarfBuzzSharp;
using SkiaSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Engine.Text;

/// <summary>One weight of the typeface. It never changes, so all threads share it. Lengths are multiples of the text's size.</summary>
internal sealed class Typeface
{
    private static readonly Typeface?[] Loaded = new Typeface?[(int)FontWeight.Bold + 1];
    private static readonly Feature[] TabularDigits = [new(new Tag('t', 'n', 'u', 'm'))];

    private readonly Font _font;
    private readonly Lazy<SKTypeface> _outlines;

    private Typeface(FontWeight weight)
    {
        var (start, length) = FontFiles.Of(weight);
        using var blob = new Blob(start, length, MemoryMode.ReadOnly);
        using var face = new Face(blob, 0);
        _font = new Font(face);
        _font.SetScale(face.UnitsPerEm, face.UnitsPerEm);
        _outlines = new(() => SKTypeface.FromData(SKData.Create(start, length)));
        Weight = weight;
        Unit = 1f / face.UnitsPerEm;
        _font.TryGetGlyph('-', out var hyphen);
        Hyphen = (ushort)hyphen;
        HyphenWidth = _font.GetHorizontalGlyphAdvance(hyphen) * Unit;
    }

    public FontWeight Weight { get; }

    /// <summary>The length of one step of the positions that shaping leaves in a buffer.</summary>
    public float Unit { get; }

    public ushort Hyphen { get; }
    public float HyphenWidth { get; }
    public SKTypeface Outlines => _outlines.Value;

    public static Typeface Of(FontWeight weight)
    {
        ref var slot = ref Loaded[(int)weight];
        if (slot is null) Interlocked.CompareExchange(ref slot, new Typeface(weight), null);
        return slot!;
    }

    public bool HasGlyph(int codePoint) => _font.TryGetGlyph(codePoint, out _);

    public void Shape(ReadOnlySpan<char> text, bool tabularDigits, Buffer buffer)
    {
        buffer.ClearContents();
        buffer.AddUtf16(text);
        buffer.Direction = Direction.LeftToRight;
        buffer.GuessSegmentProperties();
        _font.Shape(buffer, tabularDigits ? TabularDigits : []);
    }
}

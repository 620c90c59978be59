/*
 * Loads one font per weight and offers it to two libraries: HarfBuzz finds glyphs, advances and
 * shaped runs, and Skia supplies the outlines. Of is the only way to get an instance, which it
 * creates on first use and keeps in a static slot. Single characters go through the cached
 * GlyphOf, whole runs through Shape, whose results stay in the caller's buffer in font units.
 */
using System.Collections.Concurrent;
using HarfBuzzSharp;
using SkiaSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Engine.Text;

/// <summary>One weight of the typeface. It is immutable and shared by all threads. Lengths are multiples of the text's size.</summary>
internal sealed class Typeface
{
    /// <summary>
    /// Indexed by weight and sized by Bold, which must therefore stay the last value of the enum.
    /// </summary>
    private static readonly Typeface?[] Loaded = new Typeface?[(int)FontWeight.Bold + 1];
    private static readonly Feature Tabular = new(new Tag('t', 'n', 'u', 'm'));
    /// <summary>
    /// The 0 turns the feature off, whereas Tabular above is turned on.
    /// </summary>
    private static readonly Feature NoAlternates = new(new Tag('c', 'a', 'l', 't'), 0);
    private static readonly Feature[] Default = [];
    private static readonly Feature[] TabularDigits = [Tabular];
    private static readonly Feature[] SeparateLetters = [NoAlternates];
    private static readonly Feature[] SeparateLettersAndTabularDigits = [NoAlternates, Tabular];

    private readonly Font _font;
    private readonly Lazy<SKTypeface> _outlines;
    private readonly ConcurrentDictionary<int, (ushort, float)> _glyphs = new();

    private Typeface(FontWeight weight)
    {
        var (start, length) = FontFiles.Of(weight);
        // The bytes are not copied, here or for the outlines, so the memory must stay valid as
        // long as the typeface is used.
        using var blob = new Blob(start, length, MemoryMode.ReadOnly);
        using var face = new Face(blob, 0);
        _font = new Font(face);
        // Makes HarfBuzz count in font units. With 1000 units per em, an advance of 600 times Unit
        // is 0.6 of the text's size.
        _font.SetScale(face.UnitsPerEm, face.UnitsPerEm);
        _outlines = new(() => SKTypeface.FromData(SKData.Create(start, length)));
        Weight = weight;
        Unit = 1f / face.UnitsPerEm;
    }

    public FontWeight Weight { get; }

    /// <summary>The length of one font unit, in which <see cref="Shape"/> returns positions.</summary>
    public float Unit { get; }

    public SKTypeface Outlines => _outlines.Value;

    public static Typeface Of(FontWeight weight)
    {
        ref var slot = ref Loaded[(int)weight];
        // Two threads may both build a typeface, but only the first is stored, and both return
        // that one.
        if (slot is null) Interlocked.CompareExchange(ref slot, new Typeface(weight), null);
        return slot!;
    }

    public bool HasGlyph(int codePoint) => _font.TryGetGlyph(codePoint, out _);

    /// <summary>The glyph of a single character, and its advance as a multiple of the text's size.</summary>
    public (ushort Id, float Advance) GlyphOf(int codePoint) => _glyphs.GetOrAdd(codePoint, static (point, self) =>
    {
        // The result is ignored, so a missing character gets an entry as well. HasGlyph tells the
        // two apart.
        self._font.TryGetGlyph(point, out var glyph);
        return ((ushort)glyph, self._font.GetHorizontalGlyphAdvance(glyph) * self.Unit);
    }, this);

    public void Shape(ReadOnlySpan<char> text, bool tabularDigits, bool joinsLetters, Buffer buffer)
    {
        buffer.ClearContents();
        buffer.AddUtf16(text);
        buffer.Direction = Direction.LeftToRight;
        // Fills in only what is not yet set, so the direction has to be assigned before it.
        buffer.GuessSegmentProperties();
        _font.Shape(buffer, (joinsLetters, tabularDigits) switch
        {
            (true, true) => TabularDigits,
            (true, false) => Default,
            (false, true) => SeparateLettersAndTabularDigits,
            (false, false) => SeparateLetters,
        });
    }
}

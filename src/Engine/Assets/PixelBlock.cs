using System.Runtime.InteropServices;

namespace Engine.Assets;

/// <summary>Premultiplied BGRA pixels cut out of a larger picture, bottom row first, in unmanaged memory.</summary>
internal sealed unsafe class PixelBlock : IDisposable
{
    // Where two antialiased edges meet, rounding takes one or two steps off the alpha.
    private const uint NearlyOpaque = 0xFC000000;
    private const float MaxSeams = 0.02f;

    private PixelBlock(PixelRect area)
    {
        Area = area;
        Address = (nint)NativeMemory.Alloc((nuint)area.Size, sizeof(uint));
    }

    /// <summary>The position of the block in the whole picture. Empty if the picture was trimmed and shows nothing.</summary>
    public PixelRect Area { get; }

    public nint Address { get; private set; }

    public Span<uint> Pixels => new((void*)Address, Area.Size);

    public bool IsOpaque { get; private set; }

    public static PixelBlock Cut(ReadOnlySpan<byte> picture, int width, int height, bool trim)
    {
        var pixels = MemoryMarshal.Cast<byte, uint>(picture);
        var whole = new PixelRect(0, 0, width, height);
        var block = new PixelBlock(trim ? VisibleArea(pixels, whole) : whole);
        var area = block.Area;
        for (var row = 0; row < area.Height; row++)
            pixels.Slice((area.Bottom + row) * width + area.Left, area.Width).CopyTo(block.Pixels[(row * area.Width)..]);
        block.IsOpaque = !block.Pixels.ContainsAnyExceptInRange(NearlyOpaque, uint.MaxValue);
        return block;
    }

    /// <summary>
    /// Layers that only touch leave a faint translucent seam. If a picture is opaque except for such seams, fills them with the
    /// colours of the row below, so that what lies behind the picture need not be drawn.
    /// </summary>
    public void FillSeams()
    {
        var pixels = Pixels;
        var width = Area.Width;
        var seams = 0;
        foreach (var pixel in pixels)
        {
            if (pixel < NearlyOpaque) seams++;
        }

        if (seams == 0 || seams > pixels.Length * MaxSeams) return;
        if (pixels[..width].ContainsAnyExceptInRange(NearlyOpaque, uint.MaxValue)) return;

        for (var index = width; index < pixels.Length; index++)
        {
            if (pixels[index] < NearlyOpaque) pixels[index] = Blend(pixels[index], pixels[index - width]);
        }

        IsOpaque = true;
    }

    public void Dispose()
    {
        NativeMemory.Free((void*)Address);
        Address = 0;
    }

    private static uint Blend(uint front, uint back)
    {
        var blended = front;
        var backShare = 255 - (front >> 24);
        for (var shift = 0; shift < 24; shift += 8) blended += (back >> shift & 255) * backShare / 255 << shift;
        return blended | 0xFF000000;
    }

    private static PixelRect VisibleArea(ReadOnlySpan<uint> pixels, PixelRect whole)
    {
        var visible = default(PixelRect);
        for (var y = 0; y < whole.Height; y++)
        {
            var row = pixels.Slice(y * whole.Width, whole.Width);
            var first = row.IndexOfAnyExcept(0u);
            if (first >= 0) visible = visible.Union(new PixelRect(first, y, row.LastIndexOfAnyExcept(0u) + 1, y + 1));
        }

        // A transparent border keeps the edges smooth when the picture is rotated.
        return visible.IsEmpty ? visible : visible.Grown(1).Intersect(whole);
    }
}

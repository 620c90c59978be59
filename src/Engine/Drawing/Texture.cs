namespace Engine.Drawing;

/// <summary>What the bytes of a texture mean.</summary>
public enum TextureFormat
{
    /// <summary>Four bytes a pixel: red, green, blue and alpha, the colours already multiplied by alpha.</summary>
    Rgba,

    /// <summary>One byte a pixel, which shaders read in all four channels: white of that opacity.</summary>
    Alpha,
}

/// <summary>Pixels that code writes. It needs no window; what changed goes to the graphics card when it is next drawn.</summary>
public class Texture : IDisposable
{
    private byte[]? _pixels;

    public Texture(int width, int height, TextureFormat format = TextureFormat.Rgba)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(width);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(height);
        (Width, Height, Format) = (width, height, format);
    }

    public static Texture White { get; } = new(1, 1) { Name = "White", _pixels = [255, 255, 255, 255] };

    public string Name { get; init; } = "";

    public int Width { get; }

    public int Height { get; }

    public TextureFormat Format { get; }

    /// <summary>Whether coordinates beyond 0 to 1 start over, instead of showing the edge.</summary>
    public bool Repeats { get; init; }

    public bool IsDisposed { get; private set; }

    /// <summary>Row by row; the first row is at v = 0.</summary>
    public ReadOnlySpan<byte> Pixels => Bytes;

    /// <summary>Rises with every change of the content.</summary>
    internal int Version { get; set; }

    /// <summary>What was written since the graphics card last took it.</summary>
    internal PixelRect Unsent { get; set; }

    private int BytesPerPixel => Format == TextureFormat.Alpha ? 1 : 4;

    private byte[] Bytes => _pixels ??= new byte[Width * Height * BytesPerPixel];

    /// <summary>Replaces a rectangle by tightly packed rows, of which the first goes to row <paramref name="y"/>.</summary>
    public void Write(int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
        if (x < 0 || y < 0 || x + width > Width || y + height > Height)
            throw new ArgumentException($"{width} x {height} pixels at {x}, {y} do not fit a texture of {Width} x {Height}");

        var rowLength = width * BytesPerPixel;
        for (var row = 0; row < height; row++)
            pixels.Slice(row * rowLength, rowLength).CopyTo(Bytes.AsSpan(((y + row) * Width + x) * BytesPerPixel));
        Unsent = Unsent.Union(new PixelRect(x, y, x + width, y + height));
        Version++;
    }

    /// <summary>Frees its memory on the graphics card. From then on it is drawn as nothing.</summary>
    public void Dispose()
    {
        IsDisposed = true;
        Version++;
    }

    public override string ToString() => $"{Name} ({Width} x {Height})";
}

/// <summary>A texture that lives on the graphics card only and is drawn into by <see cref="Graphics"/>.</summary>
public sealed class RenderTexture(int width, int height) : Texture(width, height)
{
    /// <summary>Half-precision floats in place of eight bits a channel.</summary>
    public bool IsFloat { get; init; }
}

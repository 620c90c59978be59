namespace Engine.Drawing;

/// <summary>The format of a texture's pixels.</summary>
public enum TextureFormat
{
    /// <summary>Four bytes per pixel: red, green, blue and alpha, with premultiplied alpha.</summary>
    Rgba,

    /// <summary>One byte per pixel, which shaders read in all four channels: white with that opacity.</summary>
    Alpha,
}

/// <summary>A texture that code writes to. It needs no window. Changes are sent to the graphics card when it is drawn.</summary>
public class Texture : IDisposable
{
    private byte[]? _pixels;

    public Texture(int width, int height, TextureFormat format = TextureFormat.Rgba)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(width);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(height);
        Width = width;
        Height = height;
        Format = format;
    }

    public static Texture White { get; } = new(1, 1) { Name = "White", _pixels = [255, 255, 255, 255] };

    public string Name { get; init; } = "";

    public int Width { get; }

    public int Height { get; }

    public TextureFormat Format { get; }

    /// <summary>Whether the texture repeats outside the coordinates 0 to 1, instead of extending its edge.</summary>
    public bool Repeats { get; init; }

    public bool IsDisposed { get; private set; }

    /// <summary>Row by row. The first row is at v = 0.</summary>
    public ReadOnlySpan<byte> Pixels => Bytes;

    /// <summary>The same, for filling a new texture without a copy. Later changes go through <see cref="Write"/>.</summary>
    internal byte[] Bytes => _pixels ??= new byte[Width * Height * BytesPerPixel];

    /// <summary>Increases with every change of the content.</summary>
    internal int Version { get; set; }

    /// <summary>The area that has changed since it was sent to the graphics card.</summary>
    internal PixelRect Unsent { get; set; }

    private int BytesPerPixel => Format == TextureFormat.Alpha ? 1 : 4;

    /// <summary>Replaces the pixels of a rectangle. The rows are tightly packed, and the first goes to row <paramref name="y"/>.</summary>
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

    /// <summary>Frees its memory on the graphics card. After that it is drawn as transparent.</summary>
    public void Dispose()
    {
        IsDisposed = true;
        Version++;
    }

    public override string ToString() => $"{Name} ({Width} x {Height})";
}

/// <summary>A texture that exists only on the graphics card. <see cref="Graphics"/> draws into it.</summary>
public sealed class RenderTexture(int width, int height) : Texture(width, height)
{
    /// <summary>Uses half-precision floats instead of eight bits per channel.</summary>
    public bool IsFloat { get; init; }
}

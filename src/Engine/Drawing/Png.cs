using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Saves textures as PNG files, and reads them.</summary>
public static class Png
{
    private const int MaxSide = 8192;

    public static void WritePng(this Texture texture, Stream stream)
    {
        var format = FormatOf(texture.Width, texture.Height);
        byte[] topRowFirst = [.. Graphics.Read(texture).Chunk(format.RowBytes).Reverse().SelectMany(row => row)];
        using var picture = SKImage.FromPixelCopy(format, topRowFirst);
        using var encoded = picture.Encode();
        encoded.SaveTo(stream);
    }

    /// <summary>Can be called on any thread.</summary>
    /// <exception cref="InvalidDataException">It is no PNG file, is cut off, or is too large to be drawn.</exception>
    public static Texture Read(byte[] file, string name)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec is not { EncodedFormat: SKEncodedImageFormat.Png }) throw new InvalidDataException("It is no PNG file.");

        var (width, height) = (codec.Info.Width, codec.Info.Height);
        if (width > MaxSide || height > MaxSide)
            throw new InvalidDataException($"It has {width} x {height} pixels; the most is {MaxSide} x {MaxSide}.");

        var format = FormatOf(width, height);
        var pixels = new byte[format.BytesSize];
        SKCodecResult result;
        unsafe
        {
            fixed (byte* start = pixels) result = codec.GetPixels(format, (nint)start);
        }

        if (result != SKCodecResult.Success) throw new InvalidDataException($"Its pixels cannot be read: {result}.");

        var texture = new Texture(width, height) { Name = name };
        for (var row = 0; row < height; row++) texture.Write(0, height - 1 - row, width, 1, pixels.AsSpan(row * format.RowBytes));
        return texture;
    }

    private static SKImageInfo FormatOf(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
}

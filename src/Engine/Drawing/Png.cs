using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Saves textures as PNG files, and reads them.</summary>
public static class Png
{
    private const int MaxSide = 8192;
    private const int MaxPixels = 4096 * 4096;

    public static unsafe void WritePng(this Texture texture, Stream stream)
    {
        var format = FormatOf(texture.Width, texture.Height);
        var pixels = Graphics.Read(texture);
        TurnOver(pixels, format.RowBytes);
        fixed (byte* start = pixels)
        {
            using var picture = SKImage.FromPixels(format, (nint)start);
            using var encoded = picture.Encode();
            encoded.SaveTo(stream);
        }
    }

    /// <summary>Can be called on any thread.</summary>
    /// <exception cref="InvalidDataException">It is no PNG file, is cut off, or is too large to be drawn.</exception>
    public static unsafe Texture Read(byte[] file, string name)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec is not { EncodedFormat: SKEncodedImageFormat.Png }) throw new InvalidDataException("It is no PNG file.");

        // A small file can hold a very large picture.
        var (width, height) = (codec.Info.Width, codec.Info.Height);
        if (width > MaxSide || height > MaxSide || width * height > MaxPixels)
            throw new InvalidDataException($"It has {width} x {height} pixels; the most is {MaxPixels} in all, and {MaxSide} on one side.");

        var format = FormatOf(width, height);
        var texture = new Texture(width, height) { Name = name };
        SKCodecResult result;
        fixed (byte* start = texture.Bytes) result = codec.GetPixels(format, (nint)start);
        if (result != SKCodecResult.Success) throw new InvalidDataException($"Its pixels cannot be read: {result}.");

        TurnOver(texture.Bytes, format.RowBytes);
        return texture;
    }

    /// <summary>Reverses the order of the rows: a file begins with the top one, a texture with the bottom one.</summary>
    private static void TurnOver(Span<byte> pixels, int rowLength)
    {
        var kept = new byte[rowLength];
        for (var (low, high) = (0, pixels.Length - rowLength); low < high; low += rowLength, high -= rowLength)
        {
            var lower = pixels.Slice(low, rowLength);
            var upper = pixels.Slice(high, rowLength);
            lower.CopyTo(kept);
            upper.CopyTo(lower);
            kept.CopyTo(upper);
        }
    }

    private static SKImageInfo FormatOf(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
}

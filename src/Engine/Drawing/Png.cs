using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Saves textures as PNG files.</summary>
public static class Png
{
    public static void WritePng(this Texture texture, Stream stream)
    {
        var format = new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        byte[] topRowFirst = [.. Graphics.Read(texture).Chunk(format.RowBytes).Reverse().SelectMany(row => row)];
        using var picture = SKImage.FromPixelCopy(format, topRowFirst);
        using var encoded = picture.Encode();
        encoded.SaveTo(stream);
    }
}

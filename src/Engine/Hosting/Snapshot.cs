using SkiaSharp;

namespace Engine.Hosting;

/// <summary>The pixels of a drawn canvas.</summary>
public sealed class Snapshot
{
    private const int QuickCompression = 2;

    private readonly byte[] _pixels;

    internal Snapshot(int width, int height, byte[] pixels) => (Width, Height, _pixels) = (width, height, pixels);

    public int Width { get; }

    public int Height { get; }

    /// <summary>Red, green, blue and alpha of each pixel, bottom row first.</summary>
    public ReadOnlySpan<byte> Pixels => _pixels;

    /// <summary>Saves what a window of that size would show: the canvas in the middle of the ground.</summary>
    public void SavePng(string path, Vector2 windowSize, Color ground)
    {
        var format = new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var picture = SKImage.FromPixelCopy(format, _pixels);
        using var bitmap = new SKBitmap(format.WithSize((int)windowSize.X, (int)windowSize.Y).WithAlphaType(SKAlphaType.Opaque));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(new SKColorF(ground.R, ground.G, ground.B));
        canvas.SetMatrix(SKMatrix.CreateScaleTranslation(1, -1, (bitmap.Width - Width) / 2, Height));
        canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default);

        using var pixels = bitmap.PeekPixels();
        using var file = File.Create(path);
        pixels.Encode(file, new SKPngEncoderOptions(SKPngEncoderFilterFlags.Up, QuickCompression));
    }
}

using SkiaSharp;

namespace Engine.Hosting;

/// <summary>The pixels of a drawn canvas.</summary>
public sealed class Snapshot
{
    private const int QuickCompression = 2;

    // Red, green, blue and alpha of each pixel, bottom row first.
    private readonly byte[] _pixels;
    private readonly Vector2 _windowSize;
    private readonly Color _background;

    internal Snapshot(int width, int height, byte[] pixels, Vector2 windowSize, Color background)
    {
        Width = width;
        Height = height;
        _pixels = pixels;
        _windowSize = windowSize;
        _background = background;
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Saves the content of the window: the canvas, centred on the background. Can be called from any thread.</summary>
    public void SavePng(string path)
    {
        var format = new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var picture = SKImage.FromPixelCopy(format, _pixels);
        using var bitmap = new SKBitmap(format.WithSize((int)_windowSize.X, (int)_windowSize.Y).WithAlphaType(SKAlphaType.Opaque));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(new SKColorF(_background.R, _background.G, _background.B));
        canvas.SetMatrix(SKMatrix.CreateScaleTranslation(1, -1, (bitmap.Width - Width) / 2, Height));
        canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default);

        using var pixels = bitmap.PeekPixels();
        using var file = File.Create(path);
        pixels.Encode(file, new SKPngEncoderOptions(SKPngEncoderFilterFlags.Up, QuickCompression));
    }
}

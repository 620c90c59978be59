namespace Engine.Drawing.Rendering;

/// <summary>A drawing that is or will be rasterised at one size.</summary>
internal sealed class Raster(RasterKey key)
{
    public RasterKey Key => key;

    public Task<PixelBlock>? Work { get; set; }

    /// <summary>Null until it is ready, and also if the drawing has no visible pixels.</summary>
    public Texture? Texture { get; set; }

    /// <summary>The part of the whole picture that the texture holds.</summary>
    public PixelRect Area { get; set; }

    public bool IsOpaque { get; set; }

    public bool IsPlaceholder { get; set; }

    public bool IsReleased { get; set; }

    public bool IsReady => Work is null && !IsReleased;

    public long LastUse { get; set; }
}

internal readonly record struct RasterKey(Sprite Sprite, int Width, int Height, bool IsTrimmed)
{
    private const float MaxSide = 4096;

    public Vector2 Size => new(Width, Height);

    public static RasterKey For(Sprite sprite, Vector2 pixels, bool isTrimmed)
    {
        pixels *= MathF.Min(1, MaxSide / MathF.Max(pixels.X, pixels.Y));
        return new(sprite, Math.Max(1, (int)(pixels.X + 0.5f)), Math.Max(1, (int)(pixels.Y + 0.5f)), isTrimmed);
    }
}

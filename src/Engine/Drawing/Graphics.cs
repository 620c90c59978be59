namespace Engine.Drawing;

/// <summary>Operations on whole textures. In a world without a window they draw nothing, but callbacks are called as usual.</summary>
public static class Graphics
{
    private const int MaxSupportedTexture = 1 << 14;

    /// <summary>Whether all drawings that were needed so far have been rasterised.</summary>
    public static bool PicturesReady => Painter.Renderer?.PicturesReady ?? true;

    /// <summary>The longest side of a texture that can be drawn into.</summary>
    public static int MaxTextureSize => Math.Min(Painter.Renderer?.MaxTextureSize ?? int.MaxValue, MaxSupportedTexture);

    /// <summary>The graphics card, or what stands in for one. Null without a window.</summary>
    public static string? DeviceName => Painter.Renderer?.DeviceName;

    public static string? DeviceVendor => Painter.Renderer?.DeviceVendor;

    private static Painter Painter => World.Local<Painter>();

    /// <summary>
    /// Fills the target with a copy of the source or, with a material, with the output of its shader, which gets the source as _MainTex.
    /// </summary>
    public static void Blit(Texture? source, RenderTexture target, Material? material = null) =>
        Painter.Renderer?.Blit(source, target, material);

    /// <summary>Draws an object and its descendants, immediately, into a target of the canvas's size in pixels.</summary>
    public static void Render(GameObject root, RenderTexture target) =>
        Painter.WithoutOverlay(() => Painter.Renderer?.Render(root, target));

    /// <summary>
    /// Draws an object and its descendants over a background. The target can be larger than the canvas: everything is rasterised for its
    /// size, and the picture is complete when the method returns.
    /// </summary>
    public static void Photograph(GameObject root, RenderTexture target, Color background) =>
        Painter.WithoutOverlay(() => Painter.Renderer?.Photograph(root, target, background));

    /// <summary>Frees the pictures that the last frame did not show. They are rasterised again when they are needed.</summary>
    public static void UnloadUnusedPictures() => Painter.Renderer?.UnloadUnusedPictures();

    /// <summary>Red, green, blue and alpha of each pixel, bottom row first. Without a window, render textures are transparent.</summary>
    public static byte[] Read(Texture source) => source switch
    {
        RenderTexture drawn => Painter.Renderer?.Read(drawn) ?? new byte[drawn.Width * drawn.Height * 4],
        { Format: TextureFormat.Alpha } => [.. source.Pixels.ToArray().SelectMany(coverage => Enumerable.Repeat(coverage, 4))],
        _ => source.Pixels.ToArray(),
    };

    /// <summary>Copies the canvas into the target when this frame has been drawn, and then calls back.</summary>
    public static void Capture(RenderTexture target, Action? captured = null) => Painter.Captures.Enqueue((target, captured));
}

namespace Engine.Drawing;

/// <summary>Work on whole pictures. In a world without a window no pixels move, but callbacks come at the same moments.</summary>
public static class Graphics
{
    private const int LargestSupportedTexture = 1 << 14;

    /// <summary>Whether every drawing that was asked for so far has been rasterised.</summary>
    public static bool PicturesReady => Painter.Renderer?.PicturesReady ?? true;

    /// <summary>The longest side of a texture that can be drawn into.</summary>
    public static int MaxTextureSize => Math.Min(Painter.Renderer?.MaxTextureSize ?? int.MaxValue, LargestSupportedTexture);

    private static Painter Painter => World.Local<Painter>();

    /// <summary>Replaces all of the target at once: by a copy of the source, or by what a material makes of it as _MainTex.</summary>
    public static void Blit(Texture? source, RenderTexture target, Material? material = null) =>
        Painter.Renderer?.Blit(source, target, material);

    /// <summary>Draws an object and all below it, alone and at once, into a target of the canvas's size in pixels.</summary>
    public static void Render(GameObject root, RenderTexture target) =>
        Painter.WithoutOverlay(() => Painter.Renderer?.Render(root, target));

    /// <summary>
    /// Draws an object and all below it, alone and at once, over a background. The target may be larger than the canvas: everything is
    /// rasterised for its size, and the picture is complete when the call returns.
    /// </summary>
    public static void Photograph(GameObject root, RenderTexture target, Color background) =>
        Painter.Renderer?.Photograph(root, target, background);

    /// <summary>Red, green, blue and alpha of each pixel, bottom row first. What was drawn without a window is clear.</summary>
    public static byte[] Read(Texture source) => source switch
    {
        RenderTexture drawn => Painter.Renderer?.Read(drawn) ?? new byte[drawn.Width * drawn.Height * 4],
        { Format: TextureFormat.Alpha } => [.. source.Pixels.ToArray().SelectMany(coverage => Enumerable.Repeat(coverage, 4))],
        _ => source.Pixels.ToArray(),
    };

    /// <summary>Copies the canvas into the target as soon as this frame has been drawn, and then calls back.</summary>
    public static void Capture(RenderTexture target, Action? captured = null) => Painter.Captures.Enqueue((target, captured));
}

/*
 * Color helpers for graphics that may be null or destroyed. The single-graphic methods build on
 * TrySetColor_RGBA, which returns false for a missing graphic, and the list versions apply them to
 * each live entry through ForAlive.
 */
namespace Tarnwick.Utils;

public static partial class TwPlexo
{
    private const float FaintestShownAlpha = 0.01f;

    public static Color Alpha(this Color col, float alpha) => col.WithAlpha(alpha);

    /// <summary>
    /// Multiplying scales the alpha too, so the old one is put back: alpha 0.8 at brightness 0.5
    /// stays 0.8, not 0.4.
    /// </summary>
    public static Color ScaleColor(this Color col, float brightness) => (col * brightness).WithAlpha(col.A);

    public static bool TrySetColor_RGBA(this Graphic? graphic, Color color)
    {
        if (graphic.IsMissing()) return false;

        graphic.Color = color;
        return true;
    }

    /// <summary>
    /// The null check comes first because the graphic's alpha is read before TrySetColor_RGBA can
    /// test for a missing graphic.
    /// </summary>
    public static bool TrySetColor_RGB(this Graphic? graphic, Color color) =>
        graphic is not null && graphic.TrySetColor_RGBA(color.WithAlpha(graphic.Alpha));

    public static bool TrySetAlpha(this Graphic? graphic, float alpha) =>
        graphic is not null && graphic.TrySetColor_RGBA(graphic.Color.WithAlpha(alpha));

    public static bool TrySetAlpha_DisableGameObjectIfZero(this Graphic? graphic, float alpha)
    {
        if (!graphic.TrySetAlpha(alpha)) return false;

        // An alpha of exactly 0.01 already deactivates the object, and a higher one activates it
        // again. The graphic can't be null here, since TrySetAlpha returned true.
        graphic!.Active = alpha > FaintestShownAlpha;
        return true;
    }

    /// <summary>
    /// The color is passed beside the lambda, which is static and so captures nothing.
    /// </summary>
    public static void TrySetColor_RGBA(this IReadOnlyList<Graphic?>? list, Color color) =>
        ForAlive(list, color, static (graphic, value) => graphic.TrySetColor_RGBA(value));

    public static void TrySetColor_RGB(this IReadOnlyList<Graphic?>? list, Color color) =>
        ForAlive(list, color, static (graphic, value) => graphic.TrySetColor_RGB(value));

    public static void TrySetAlpha(this IReadOnlyList<Graphic?>? list, float alpha) =>
        ForAlive(list, alpha, static (graphic, value) => graphic.TrySetAlpha(value));

    public static void TrySetAlpha_DisableGameObjectIfZero(this IReadOnlyList<Graphic?>? list, float alpha) =>
        ForAlive(list, alpha, static (graphic, value) => graphic.TrySetAlpha_DisableGameObjectIfZero(value));

    public static void TrySet(this IReadOnlyList<Image?>? list, Sprite? sprite) =>
        ForAlive(list, sprite, static (image, value) => image.Sprite = value);
}

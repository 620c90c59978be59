/*
 * Fades groups, graphics and audio sources, or tints graphics, by one frame's step per call; the
 * caller repeats the call each frame while it returns true. The step comes from LerpBySpeed or
 * LerpRgb and is written back to the object. A missing object gives false, as if it had arrived.
 */
namespace Tarnwick.Lerp;

// All use unscaled time. The overloads for graphics return false in the frame that reaches the target, the others one frame later.
public static partial class LerpUtils
{
    public static bool IsLerpingAlphaBySpeed(this Group? group, float alpha, float speed)
    {
        if (group.IsMissing() || Mathf.Approximately(group.Alpha, alpha)) return false;

        group.Alpha = LerpBySpeed(group.Alpha, alpha, speed, unscaledTime: true);
        return true;
    }

    public static bool IsLerpingBySpeed_Volume(this AudioSource? source, float target, float speed)
    {
        if (source.IsMissing() || Mathf.Approximately(source.Volume, target)) return false;

        source.Volume = LerpBySpeed(source.Volume, target, speed, unscaledTime: true);
        return true;
    }

    public static bool IsLerpingAlphaBySpeed(this Graphic? graphic, float alpha, float speed)
    {
        if (graphic.IsMissing()) return false;

        graphic.Alpha = LerpBySpeed(graphic.Alpha, alpha, speed, unscaledTime: true);
        return !Mathf.Approximately(graphic.Alpha, alpha);
    }

    public static bool IsLerpingAlphaBySpeed(this IReadOnlyList<Graphic?>? graphics, float alpha, float speed)
    {
        var lerping = false;
        // The |= keeps calling after the first true, so that all graphics move in the same frame.
        // A null list skips the loop.
        for (var i = 0; i < graphics?.Count; i++) lerping |= graphics[i].IsLerpingAlphaBySpeed(alpha, speed);
        return lerping;
    }

    public static bool IsLerpingRgbBySpeed(this Graphic? graphic, Color target, float speed)
    {
        if (graphic.IsMissing()) return false;

        // Keeps the graphic's own alpha, so the alpha of the target has no effect.
        graphic.Color = LerpRgb(graphic.Color, target, speed, out var portion, unscaledTime: true);
        return portion < 1;
    }
}

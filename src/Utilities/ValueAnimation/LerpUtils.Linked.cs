namespace Tarnwick.Lerp;

/// <summary>Moves values one frame's worth towards their targets, at a speed in units per second.</summary>
public static partial class LerpUtils
{
    /// <summary>One pass: all portions are gathered before any value moves.</summary>
    public static void Update(this LerpData? ld, ILinkedLerping? target, bool canSkipLerp = false)
    {
        if (ld is null || target.IsMissing()) return;

        ld.Reset();
        target.Portion(ld);
        target.Lerp(ld, canSkipLerp);
    }

    /// <summary>Puts every value at its target at once.</summary>
    public static void SkipLerp(this ILinkedLerping? obj) => obj.SkipLerp(new LerpData(unscaledTime: true));

    public static void SkipLerp(this ILinkedLerping? obj, LerpData? ld) => ld.Update(obj, canSkipLerp: true);

    public static void Portion(this IReadOnlyList<ILinkedLerping?>? list, LerpData? ld)
    {
        for (var i = (list?.Count ?? 0) - 1; i >= 0 && ld is not null; i--)
        {
            if (!list![i].IsMissing()) list[i]!.Portion(ld);
        }
    }

    public static void Lerp(this IReadOnlyList<ILinkedLerping?>? list, LerpData? ld, bool canSkipLerp = false)
    {
        for (var i = (list?.Count ?? 0) - 1; i >= 0 && ld is not null; i--)
        {
            if (!list![i].IsMissing()) list[i]!.Lerp(ld, canSkipLerp);
        }
    }

    /// <summary>The share of a distance that a speed covers in this frame, from 0 to 1.</summary>
    public static float SpeedToPortion(float speed, float dist, bool unscaledTime) =>
        dist == 0 ? 1 : Mathf.Clamp01(FrameTime(unscaledTime) * speed / MathF.Abs(dist));

    /// <summary>Lowers the portion to what the speed allows; true when it did, or when this value is the only one on its way.</summary>
    public static bool SpeedToMinPortion(float speed, float dist, ref float portion, bool unscaledTime)
    {
        var own = SpeedToPortion(speed, dist, unscaledTime);
        if (own >= portion) return portion >= 1 && dist > 0;

        portion = own;
        return true;
    }

    private static float FrameTime(bool unscaledTime) => unscaledTime ? Time.UnscaledDeltaTime : Time.DeltaTime;
}

namespace Tarnwick.Lerp;

/// <summary>Moves values towards their targets by one frame, at a speed in units per second.</summary>
public static partial class LerpUtils
{
    /// <summary>Runs one pass: collects the portions of all values before any of them moves.</summary>
    public static void Update(this LerpData? ld, ILinkedLerping? target, bool canSkipLerp = false)
    {
        if (ld is null || target.IsMissing()) return;

        ld.Reset();
        target.Portion(ld);
        target.Lerp(ld, canSkipLerp);
    }

    /// <summary>Sets every value to its target immediately.</summary>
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

    /// <summary>The fraction of a distance that is covered in this frame at that speed, from 0 to 1.</summary>
    public static float SpeedToPortion(float speed, float dist, bool unscaledTime) =>
        dist == 0 ? 1 : Mathf.Clamp01(FrameTime(unscaledTime) * speed / MathF.Abs(dist));

    /// <summary>
    /// Lowers the portion to what the speed allows. Returns true when it did, or when there is a distance and nothing has lowered the
    /// portion yet.
    /// </summary>
    public static bool SpeedToMinPortion(float speed, float dist, ref float portion, bool unscaledTime)
    {
        var own = SpeedToPortion(speed, dist, unscaledTime);
        if (own >= portion) return portion >= 1 && dist > 0;

        portion = own;
        return true;
    }

    private static float FrameTime(bool unscaledTime) => unscaledTime ? Time.UnscaledDeltaTime : Time.DeltaTime;
}

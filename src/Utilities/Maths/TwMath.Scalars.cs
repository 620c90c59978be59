namespace Tarnwick.Utils;

public static partial class TwMath
{
    /// <summary>Whole percentages that add up to 100. An element whose share reaches the threshold, in percent, never shows 0.</summary>
    public static List<int> NormalizeToPercentage<T>(this IEnumerable<T> list, Func<T, double> getValue, double percentTrashold = 0.1)
    {
        var weights = list.Select(getValue).ToArray();
        var restTotal = weights.Sum();
        var onePercent = restTotal / 100;
        var percentages = weights.Select(weight => onePercent * percentTrashold <= weight ? 1 : 0).ToList();
        for (var i = 0; i < weights.Length; i++)
        {
            if (percentages[i] == 0) continue;

            restTotal -= Math.Min(onePercent, weights[i]);
            weights[i] -= onePercent;
        }

        ShareOut(100 - percentages.Sum(), weights, restTotal, percentages);
        return percentages;
    }

    public static float SmoothStep(float edge0, float edge1, float x) => Mathf.SmoothStep(0, 1, (x - edge0) / (edge1 - edge0));

    public static double Clamp(double value, double min, double max) => value < min ? min : Math.Min(value, max);

    public static double Clamp01(double value) => Clamp(value, 0, 1);

    public static T Miliseconds_To_Seconds<T>(T interval) where T : IFloatingPoint<T> => interval * T.CreateTruncating(0.001);

    public static T Seconds_To_Miliseconds<T>(T interval) where T : IFloatingPoint<T> => interval * T.CreateTruncating(1000);

    /// <summary>False, with the value untouched, for a missing or empty collection.</summary>
    public static bool ClampIndexToCount<T>(this IReadOnlyCollection<T>? list, ref int value, int min = 0)
    {
        if (list.IsNullOrEmpty()) return false;

        value = Math.Max(min, Math.Min(value, list.Count - 1));
        return true;
    }

    /// <summary>Seeds <see cref="Rng"/>. Disposing the result restores the state that it had before.</summary>
    public static IDisposable RandomBySeedDisposable(int seed)
    {
        var state = Rng.State;
        Rng.Seed(seed);
        return TwSharp.DisposableAction(() => Rng.State = state);
    }

    // The rounding error of each element is carried to the next one; the last element gets whatever is left.
    private static void ShareOut(int remaining, double[] weights, double total, List<int> percentages)
    {
        var scale = remaining / total;
        var carry = 0.0;
        for (var i = 0; i < weights.Length && remaining > 0; i++)
        {
            if (!(weights[i] * scale > 0)) continue;

            carry += weights[i] * scale + 0.005 / weights.Length;
            var share = (int)Math.Min(carry, remaining);
            percentages[i] += share;
            remaining -= share;
            carry -= Math.Floor(carry);
        }

        if (remaining > 0 && percentages.Count > 0) percentages[^1] += remaining;
    }
}

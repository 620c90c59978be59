using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Benchmarks.Helpers;

/// <summary>The helpers that run in every frame: a gate allocates nothing, and a number only its text.</summary>
internal static class FramePath
{
    private const int Calls = 1_000_000;

    // A text of seven letters, such as "1.23 Qd".
    private const int LongestTextBytes = 40;

    public static IEnumerable<Figure> Measure()
    {
        using var world = new World();
        var (value, frame, time) = (new Gate.Double(), new Gate.Frame(), new Gate.PlexoTimeScaled());
        return
        [
            .. Of("a value gate", i => value.TryChange(i / 2), limitBytes: 1),
            .. Of("a frame gate", _ => frame.TryEnter(), limitBytes: 1),
            .. Of("a time gate", _ => time.TryUpdateIfTimePassed(1), limitBytes: 1),
            .. Of("a service look-up", _ => Singleton.Get<ScreenBlurController>(), limitBytes: 1),
            .. Of("a number's text", i => Math.ScaleB(1.2345, i % 1000).ToReadableString(), LongestTextBytes + 1),
        ];
    }

    private static Figure[] Of<T>(string name, Func<int, T> call, double limitBytes)
    {
        Repeat(call);
        var (allocated, start) = (GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
        Repeat(call);
        var (elapsed, bytes) = (Stopwatch.GetElapsedTime(start), GC.GetAllocatedBytesForCurrentThread() - allocated);
        return [new(name, elapsed.TotalNanoseconds / Calls, "ns"), new($"{name} allocates", (double)bytes / Calls, "B", limitBytes)];
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void Repeat<T>(Func<int, T> call)
    {
        for (var i = 0; i < Calls; i++) call(i);
    }
}

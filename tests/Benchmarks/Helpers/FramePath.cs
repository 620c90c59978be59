/*
 * Calls each small helper a million times through one delegate loop and turns the time and the
 * bytes allocated on this thread into averages per call, two figures for each helper. The list is
 * built in full before Measure returns, so the world stays open for every call that may need it.
 */
using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Benchmarks.Helpers;

/// <summary>Measures helpers that run in every frame: a gate must not allocate, and formatting a number only its text.</summary>
internal static class FramePath
{
    private const int Calls = 1_000_000;

    // A text of seven letters, such as "1.23 Qd".
    private const int MaxTextBytes = 40;

    public static IEnumerable<Figure> Measure()
    {
        using var world = new World();
        var value = new Gate.Double();
        var frame = new Gate.Frame();
        var time = new Gate.PlexoTimeScaled();
        // Halving i gives the value gate 0, 0, 1, 1, 2, so it meets both a changed and a repeated
        // value.
        return
        [
            .. Of("a value gate", i => value.TryChange(i / 2), limitBytes: 1),
            .. Of("a frame gate", _ => frame.TryEnter(), limitBytes: 1),
            .. Of("a time gate", _ => time.TryUpdateIfTimePassed(1), limitBytes: 1),
            .. Of("a service look-up", _ => Singleton.Get<ScreenBlurController>(), limitBytes: 1),
            .. Of("a number's text", i => Math.ScaleB(1.2345, i % 1000).ToReadableString(), MaxTextBytes + 1),
        ];
    }

    private static Figure[] Of<T>(string name, Func<int, T> call, double limitBytes)
    {
        // This pass is thrown away, so that compilation and first-use allocations stay out of the
        // figures.
        Repeat(call);
        var allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        Repeat(call);
        var elapsed = Stopwatch.GetElapsedTime(start);
        var bytes = GC.GetAllocatedBytesForCurrentThread() - allocatedBefore;
        return [new(name, elapsed.TotalNanoseconds / Calls, "ns"), new($"{name} allocates", (double)bytes / Calls, "B", limitBytes)];
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void Repeat<T>(Func<int, T> call)
    {
        for (var i = 0; i < Calls; i++) call(i);
    }
}

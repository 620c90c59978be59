using static Tarnwick.Utils.TwDebug.TimeProfiler;

namespace Game.App;

/// <summary>Measures the steps of start-up and saving for the profiler, which shows the longest run of each.</summary>
internal static class StartupTimers
{
    public static DisposableTimer Start(string name) => Instance.Max(name).Start();

    public static DisposableTimer InList(string list, string name) => Instance.List(list).StartMax(name);
}

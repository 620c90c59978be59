using static Tarnwick.Utils.TwDebug.TimeProfiler;

namespace Game.App;

/// <summary>Measures the steps of start-up and saving for the profiler; each keeps its longest run.</summary>
internal static class StartupTimers
{
    public static DisposableTimer Start(string name) => Instance.Max(name).Start();

    public static DisposableTimer InList(string list, string name) => Instance.List(list).StartMax(name);
}

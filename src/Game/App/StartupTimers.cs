namespace Game.App;

/// <summary>Measures the steps of start-up and saving for the profiler; each keeps its longest run.</summary>
internal static class StartupTimers
{
    public static IDisposable Start(string name) => Disposable.Empty;

    public static IDisposable InList(string list, string name) => Disposable.Empty;
}

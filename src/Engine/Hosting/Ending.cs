using System.Diagnostics;

namespace Engine.Hosting;

/// <summary>
/// Ends the game and the process in place of the main thread, for when that hangs in a system library, or when the system is about to end
/// the process.
/// </summary>
internal sealed class Ending
{
    private const int InGame = 0, InSystem = 1, Replaced = 2;

    private static readonly TimeSpan MaxWait = TimeSpan.FromMinutes(1);

    private int _mainThread = InGame;
    private World? _world;
    private ExecutionContext? _context;

    public TimeSpan Patience { get; init; } = TimeSpan.FromSeconds(4);

    /// <summary>Ends the process at once. An orderly exit would call the libraries that may hang.</summary>
    public Action KillProcess { get; init; } = static () => Process.GetCurrentProcess().Kill();

    /// <summary>Has to be called on the main thread.</summary>
    public void Watch(World world)
    {
        _world = world;
        _context = ExecutionContext.Capture();
    }

    /// <summary>The main thread calls it between two frames, before anything that can hang in a system library.</summary>
    public void EnterSystem() => Interlocked.CompareExchange(ref _mainThread, InSystem, InGame);

    /// <summary>Never returns if the game has been ended meanwhile.</summary>
    public void LeaveSystem()
    {
        if (Interlocked.CompareExchange(ref _mainThread, InGame, InSystem) == Replaced) Thread.Sleep(Timeout.Infinite);
    }

    /// <summary>
    /// Saves and ends the process if the main thread is in the system. In the middle of a frame it only waits for files being written. It
    /// can be called from any thread, and by the system on the main thread.
    /// </summary>
    public void EndNow()
    {
        switch (Interlocked.CompareExchange(ref _mainThread, Replaced, InSystem))
        {
            case InGame:
                _world?.Unfinished.Wait(MaxWait);
                break;
            case InSystem:
                if (_context is not null) ExecutionContext.Run(_context, static _ => QuitWorld(World.Current), null);
                KillProcess();
                break;
            case Replaced:
                Thread.Sleep(Timeout.Infinite);
                break;
        }
    }

    /// <summary>Ends the process within some seconds, if the main thread does not do so first. A save being written is finished.</summary>
    public void EndSoon() => new Thread(WaitAndEnd) { Name = "Ending", IsBackground = true }.Start();

    private void WaitAndEnd()
    {
        // While files are written, the main thread may only be waiting for a slow disk.
        var waited = Stopwatch.StartNew();
        int? progress;
        do
        {
            progress = _world?.Unfinished.Progress;
            Thread.Sleep(Patience);
            EndNow();
        }
        while (progress != _world?.Unfinished.Progress && waited.Elapsed < MaxWait);

        KillProcess();
    }

    private static void QuitWorld(World world)
    {
        world.Quit();
        Log.Info("Closed in place of the main thread.");
        world.Dispose();
    }
}

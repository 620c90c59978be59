using System.Runtime.CompilerServices;

namespace Harness;

// Running frames, and starting, minimising and closing the game.
public sealed partial class TestGame
{
    private const double MostStartUpSeconds = 20;

    private DateTime _stoppedAt;

    /// <summary>Whether a frame waits for a purchase that is being recorded, so that the speed of the disk has no effect.</summary>
    public bool RecordsPurchasesWithinTheFrame { get; set; } = true;

    public void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++) World.Step();
    }

    /// <summary>Runs the game in the longest frames that do not slow it down.</summary>
    public void Run(double seconds) => World.Run(seconds, Time.MaxDeltaTime);

    public void RunUntil(Func<bool> condition, double maxSeconds = 10, [CallerArgumentExpression(nameof(condition))] string what = "") =>
        World.RunUntil(condition, maxSeconds, what);

    /// <summary>Runs frames until the task has completed, and throws its exception if it failed.</summary>
    public void Await(Task task)
    {
        RunUntil(() => task.IsCompleted);
        task.GetAwaiter().GetResult();
    }

    public void Minimise() => World.SetAway(true);

    public void Restore() => World.SetAway(false);

    /// <summary>Minimises the window for that time and restores it.</summary>
    public void StayAway(TimeSpan span)
    {
        Minimise();
        World.PassTime(span);
        Restore();
    }

    /// <summary>Closes the game as a player does.</summary>
    public TestGame Close()
    {
        World.Quit();
        return Kill();
    }

    /// <summary>Ends the game without saving, like a crash.</summary>
    public TestGame Kill()
    {
        Stop();
        return this;
    }

    /// <summary>Closes the game if it is running, and starts it again after that time. The services are new objects then.</summary>
    public TestGame Restart(TimeSpan after = default) => Relaunch(after).FinishStartUp();

    /// <summary>Like <see cref="Restart"/>, but stops before the first frame.</summary>
    public TestGame Relaunch(TimeSpan after = default)
    {
        if (!World.IsDisposed) Close();
        // With the same random numbers, a game could draw again what it should have loaded.
        Launch(_setup.World with { StartTime = _stoppedAt + after, Seed = World.Options.Seed + 1 });
        return this;
    }

    public TestGame FinishStartUp()
    {
        var waited = 0.0;
        while (!GameApp.HasStarted)
        {
            if (waited > MostStartUpSeconds) throw new TimeoutException("The game does not start.\n" + string.Join('\n', Errors.Take(10)));
            World.Step(Time.MaxDeltaTime);
            waited += Time.MaxDeltaTime;
        }

        return this;
    }

    /// <summary>Makes every frame wait for its autosave, so that the speed of the disk does not affect the game.</summary>
    public void WriteSavesWithinTheFrame()
    {
        var saves = Get<SaveService>();
        World.Drawing += () => saves.BackgroundWrite.Wait();
    }

    private void Launch(WorldOptions options)
    {
        World = new World(options with { DataFolder = DataFolder });
        Log.Received += _log.Add;
        _services = GameApp.Start(_setup.Config, services =>
        {
            services.Use(new ResourceService(new TestTables(_setup)));
            _setup.Services?.Invoke(services);
        });
        var store = _services.Resolve<IInAppStore>() as TestStore;
        World.Drawing += () =>
        {
            if (RecordsPurchasesWithinTheFrame) store?.Recording.Wait();
        };
    }

    private void Stop()
    {
        if (World.IsDisposed) return;
        // Waits for the autosave, because the folder will be reused or deleted.
        Task.WaitAny(Get<SaveService>().BackgroundWrite);
        _stoppedAt = Clock.UtcNow;
        World.Dispose();
    }
}

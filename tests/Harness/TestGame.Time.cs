using System.Runtime.CompilerServices;

namespace Harness;

// Time, and the coming and going of the program.
public sealed partial class TestGame
{
    private const double MostStartUpSeconds = 20;

    private DateTime _stoppedAt;

    public void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++) World.Step();
    }

    /// <summary>Plays on, in the longest frames that do not slow the game down.</summary>
    public void Run(double seconds) => World.Run(seconds, Time.MostDeltaTime);

    public void RunUntil(Func<bool> condition, double mostSeconds = 10, [CallerArgumentExpression(nameof(condition))] string what = "") =>
        World.RunUntil(condition, mostSeconds, what);

    /// <summary>Steps frames until the task has ended, and passes its failure on.</summary>
    public void Await(Task task)
    {
        RunUntil(() => task.IsCompleted);
        task.GetAwaiter().GetResult();
    }

    public void Minimise() => World.SetAway(true);

    public void Restore() => World.SetAway(false);

    /// <summary>Minimises the window for so long and brings it back.</summary>
    public void StayAway(TimeSpan span)
    {
        Minimise();
        World.PassTime(span);
        Restore();
    }

    /// <summary>Closes the window, as a player would.</summary>
    public TestGame Close()
    {
        World.Quit();
        return Kill();
    }

    /// <summary>Ends the run without warning, as a crash would.</summary>
    public TestGame Kill()
    {
        Stop();
        return this;
    }

    /// <summary>Closes the game unless it has ended already, and starts it again so much later. Services are new objects then.</summary>
    public TestGame Restart(TimeSpan after = default) => Relaunch(after).FinishStartUp();

    /// <summary>Like <see cref="Restart"/>, but stops before the first frame.</summary>
    public TestGame Relaunch(TimeSpan after = default)
    {
        if (!World.IsDisposed) Close();
        Launch(_setup.World with { StartTime = _stoppedAt + after });
        return this;
    }

    public TestGame FinishStartUp()
    {
        for (var waited = 0.0; !GameApp.HasStarted; waited += Time.MostDeltaTime)
        {
            if (waited > MostStartUpSeconds) throw new TimeoutException("The game does not start.\n" + string.Join('\n', Errors.Take(10)));
            World.Step(Time.MostDeltaTime);
        }
        return this;
    }

    /// <summary>Lets every frame of this run wait for its autosave, so that the speed of the disk changes nothing in the game.</summary>
    public void WriteSavesWithinTheFrame()
    {
        var saves = Get<SaveService>();
        World.Drawing += () =>
        {
            if (!saves.BackgroundWrite.IsCompleted) Task.WaitAny(saves.BackgroundWrite);
        };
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
    }

    private void Stop()
    {
        if (World.IsDisposed) return;
        // The folder is about to be reused or removed, so an autosave must not still be writing into it.
        Task.WaitAny(Get<SaveService>().BackgroundWrite);
        _stoppedAt = Clock.UtcNow;
        World.Dispose();
    }
}

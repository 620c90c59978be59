namespace Engine;

public sealed partial class World
{
    public const double FrameSeconds = 1.0 / 60;

    // A gap in the wall clock that no frame accounts for: the computer slept.
    private static readonly TimeSpan SleepGap = TimeSpan.FromSeconds(5);

    private DateTime _lastFrameAt;

    /// <summary>Raised once a frame, after layout and before the end-of-frame routines. The host draws here.</summary>
    public event Action? Drawing;

    /// <summary>The system has asked programs to give memory back.</summary>
    public event Action? LowMemory;

    /// <summary>The window is minimised or hidden: no frames, timers or routines run.</summary>
    public bool IsAway { get; private set; }

    public bool HasQuit { get; private set; }

    /// <summary>The game has asked to end; the host answers with <see cref="Quit"/> after the frame.</summary>
    public bool IsQuitRequested { get; private set; }

    /// <summary>Runs one frame that took <paramref name="seconds"/> of real time. While away, only the clocks move.</summary>
    public void Step(double seconds = FrameSeconds)
    {
        if (HasQuit || IsDisposed) return;
        Enter();
        if (IsAway)
        {
            PassTime(TimeSpan.FromSeconds(seconds));
            return;
        }

        Clock.Advance(TimeSpan.FromSeconds(seconds));
        NoticeSleep(seconds);
        Time.Advance(seconds);
        Context.BeginFrame();
        Journal.Deliver();
        Local<KeyboardState>().BeginFrame();
        Local<PointerDispatcher>().Dispatch(Canvas);
        Scene.Update(Root, Time);
        Routines.Step();
        Context.Run();
        Reactive.Step(Time);
        Tweens.Step(Time);
        Scene.LateUpdate(Root);
        Canvas.LayOutNow();
        if (Drawing is { } draw) Log.Guard(draw, "drawing");
        Routines.StepEndOfFrame();
        Scene.RemoveDestroyed();
    }

    /// <summary>
    /// Lets time go by without a frame. Outside <see cref="SetAway"/> the next frame takes it for a sleep of the computer.
    /// </summary>
    public void PassTime(TimeSpan span)
    {
        Clock.Advance(span);
        Time.RealTime += Math.Max(0, span.TotalSeconds);
    }

    /// <summary>Leaving raises focus lost, then pause; returning undoes both in reverse.</summary>
    public void SetAway(bool away)
    {
        if (IsAway == away || HasQuit) return;
        Enter();
        IsAway = away;
        if (away)
        {
            Pointer.Cancel();
            Keyboard.ReleaseAll();
            Scene.Tell(Root, static component => component.OnFocus(false));
            Scene.Tell(Root, static component => component.OnPause(true));
        }
        else
        {
            _lastFrameAt = Clock.UtcNow;
            Scene.Tell(Root, static component => component.OnPause(false));
            Scene.Tell(Root, static component => component.OnFocus(true));
        }
    }

    public void WarnOfLowMemory() => Log.Guard(LowMemory, "low memory");

    public void RequestQuit() => IsQuitRequested = true;

    /// <summary>Raises focus lost, pause and quit. No frame runs afterwards.</summary>
    public void Quit()
    {
        if (HasQuit) return;
        SetAway(true);
        Enter();
        HasQuit = true;
        Scene.Tell(Root, static component => component.OnQuit());
    }

    private void NoticeSleep(double frameSeconds)
    {
        var now = Clock.UtcNow;
        if (now - _lastFrameAt - TimeSpan.FromSeconds(frameSeconds) > SleepGap)
        {
            Clock.HeldAt = _lastFrameAt;
            SetAway(true);
            Clock.HeldAt = null;
            SetAway(false);
        }

        _lastFrameAt = now;
    }
}

namespace Engine;

public sealed partial class World
{
    public const double FrameSeconds = 1.0 / 60;

    // When the wall clock moves this much further than the frame took, the computer was asleep.
    private static readonly TimeSpan SleepGap = TimeSpan.FromSeconds(5);

    private DateTime _lastFrameAt;

    /// <summary>Raised once a frame, after layout and before the end-of-frame routines. The host draws here.</summary>
    public event Action? Drawing;

    /// <summary>Raised when the system is short of memory.</summary>
    public event Action? LowMemory;

    /// <summary>The window is minimised or hidden: no frames, timers or routines run.</summary>
    public bool IsAway { get; private set; }

    public bool HasQuit { get; private set; }

    /// <summary>The game has asked to end. The host calls <see cref="Quit"/> after the frame.</summary>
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
        Local<PointerDispatcher>().Dispatch();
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
    /// Advances the clocks without a frame. Unless <see cref="IsAway"/>, the next frame assumes that the computer was asleep.
    /// </summary>
    public void PassTime(TimeSpan span)
    {
        Clock.Advance(span);
        Time.RealTime += Math.Max(0, span.TotalSeconds);
    }

    /// <summary>
    /// Calls OnFocus(false) and then OnPause(true) when leaving, and OnPause(false) and then OnFocus(true) when returning.
    /// </summary>
    public void SetAway(bool away)
    {
        if (IsAway == away || HasQuit) return;
        Enter();
        IsAway = away;
        if (away)
        {
            Pointer.Cancel();
            Keyboard.ReleaseAll();
            Scene.Broadcast(Root, static component => component.OnFocus(false));
            Scene.Broadcast(Root, static component => component.OnPause(true));
        }
        else
        {
            _lastFrameAt = Clock.UtcNow;
            Scene.Broadcast(Root, static component => component.OnPause(false));
            Scene.Broadcast(Root, static component => component.OnFocus(true));
        }
    }

    public void WarnOfLowMemory() => Log.Guard(LowMemory, "low memory");

    public void RequestQuit() => IsQuitRequested = true;

    /// <summary>Calls OnFocus(false), OnPause(true) and OnQuit. No frame runs afterwards.</summary>
    public void Quit()
    {
        if (HasQuit) return;
        using var quitting = Unfinished.Begin();
        SetAway(true);
        Enter();
        HasQuit = true;
        Scene.Broadcast(Root, static component => component.OnQuit());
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

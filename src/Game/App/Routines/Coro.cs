using System.Collections;

namespace Game.App.Routines;

/// <summary>A running routine. Disposing it stops it without calling the completion actions.</summary>
public sealed partial class Coro : CoroToken, IDisposable
{
    private readonly ReactiveProperty<bool> _completed = new();
    private readonly string _name;
    private readonly Routine _routine;
    private Action? _onComplete;

    internal Coro(IEnumerator steps, Component host)
    {
        _name = steps.ToString() ?? "";
        _routine = host.StartRoutine(RunToEnd(steps));
    }

    /// <summary>True once the routine has ended or was stopped.</summary>
    public ReadOnlyReactiveProperty<bool> Completed => _completed;

    public static Coro Run(IEnumerator routine, Action? onComplete = null) => CoroutineService.instance.Run(routine, onComplete);

    /// <summary>Calls the action when the routine ends, or at once if it has ended already.</summary>
    public void OnCompleted(Action? action)
    {
        if (_completed.Value) action?.Invoke();
        else _onComplete += action;
    }

    public void Dispose()
    {
        if (!_completed.Value) _routine.Stop();
    }

    public override string ToString() => _name;

    private IEnumerator RunToEnd(IEnumerator steps)
    {
        // In finally, so that waiting code continues after a routine that failed or was stopped.
        try
        {
            yield return new TimedCoroutine(steps).GetCoroutine();
        }
        finally
        {
            UpdateFinished = true;
            _completed.Value = true;
        }
        _onComplete?.Invoke();
    }
}

/// <summary>Waits for several routines.</summary>
public static class CoroUtils
{
    public static IEnumerator WaitComplete(this IEnumerable<Coro> routines)
    {
        var awaited = routines.ToList();
        while (!awaited.TrueForAll(static routine => routine.Completed.CurrentValue)) yield return null;
    }
}

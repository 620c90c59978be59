using System.Collections;

namespace Game.App.Routines;

/// <summary>A running routine. Disposing it stops it, and its completion actions then never run.</summary>
public sealed class Coro : CoroToken, IDisposable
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

    /// <summary>Runs the action at the routine's end, or at once when that is past.</summary>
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
        // Also a routine that failed or was stopped lets go of whoever waits for it.
        try
        {
            yield return new TimedCoroutine(steps).GetCoroutine();
        }
        finally
        {
            _completed.Value = UpdateFinished = true;
        }
        _onComplete?.Invoke();
    }
}

/// <summary>Waiting for several routines at once.</summary>
public static class CoroUtils
{
    public static IEnumerator WaitComplete(this IEnumerable<Coro> routines)
    {
        var awaited = routines.ToList();
        while (!awaited.TrueForAll(static routine => routine.Completed.CurrentValue)) yield return null;
    }
}

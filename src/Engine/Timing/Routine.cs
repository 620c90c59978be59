using System.Collections;

namespace Engine.Timing;

/// <summary>
/// A coroutine: work that is spread over frames. Its steps may yield null (to wait for a frame), an <see cref="IWaitable"/>,
/// a task, or another enumerator, which runs at once.
/// </summary>
public sealed class Routine : IWaitable, IDisposable
{
    private readonly Stack<IEnumerator> _steps = new();
    private readonly object? _owner;
    private object? _awaited;
    private bool _isStepping;

    private Routine(IEnumerator steps, object? owner)
    {
        _steps.Push(steps);
        _owner = owner;
    }

    public bool IsDone { get; private set; }

    internal int SteppedInFrame { get; private set; }

    internal bool WaitsForEndOfFrame => _awaited == Wait.EndOfFrame;

    /// <summary>Runs the first step at once. The routine belongs to the world, so no object's end stops it.</summary>
    public static Routine Start(IEnumerator steps) => Create(steps, null).Begin();

    /// <summary>Ends the routine before its next step and runs its <c>finally</c> blocks.</summary>
    public void Stop()
    {
        IsDone = true;
        while (!_isStepping && _steps.TryPop(out var steps))
        {
            if (steps is IDisposable disposable) Log.Guard(disposable.Dispose, _owner ?? steps);
        }
    }

    void IDisposable.Dispose() => Stop();

    internal static Routine Create(IEnumerator steps, Component? owner) => new(steps, owner) { IsDone = owner is { IsDestroyed: true } };

    internal Routine Begin()
    {
        Step();
        if (!IsDone) World.Current.Routines.Add(this);
        return this;
    }

    internal void Step()
    {
        _isStepping = true;
        if (!Log.Guard(this, static self => self.Advance(), _owner ?? "a routine")) IsDone = true;
        _isStepping = false;
        if (IsDone) Stop();
    }

    private void Advance()
    {
        if (IsDone || _awaited is IWaitable { IsDone: false } or Task { IsCompleted: false }) return;
        if (_awaited is Task { Exception: { } failure }) Log.Exception(failure.GetBaseException(), _owner ?? "a routine");
        SteppedInFrame = Time.FrameCount;
        while (!IsDone && _steps.TryPeek(out var steps))
        {
            if (!steps.MoveNext())
            {
                _steps.Pop();
                continue;
            }

            _awaited = steps.Current;
            if (_awaited is not IEnumerator inner) return;
            _steps.Push(inner);
        }

        IsDone = true;
    }
}

using System.Collections;
using System.Diagnostics;

namespace Tarnwick.Utils;

public partial class TimedCoroutine
{
    private const float MaxMillisecondsPerFrame = 1000f / 60;

    private readonly Stack<IEnumerator> _enumeratorStack = [];
    private readonly Stopwatch _timer = new();
    private Task? _task;

    private enum StepResult { GoOn, GoOnWithinBudget, EndSlice, Finished }

    /// <summary>False when the routine has ended; otherwise <paramref name="yielded"/> is for the engine to wait on.</summary>
    private bool RunSlice(out object? yielded)
    {
        var budget = World.Local<FrameBudget>().OfThisFrame();
        var version = EnumeratorVersion;
        _timer.Restart();

        StepResult result;
        do
        {
            result = Step(out yielded);
            if (result == StepResult.Finished)
            {
                OnDone();
                return false;
            }
        }
        while (version == EnumeratorVersion && GoesOn(result, budget));

        budget.MillisecondsUsed += _timer.ElapsedMilliseconds;
        return true;
    }

    private bool GoesOn(StepResult result, FrameBudget budget) =>
        result == StepResult.GoOn || (result == StepResult.GoOnWithinBudget && HasTime(budget));

    private bool HasTime(FrameBudget budget) => budget.MillisecondsUsed + _timer.ElapsedMilliseconds <= MaxMillisecondsPerFrame;

    private StepResult Step(out object? yielded)
    {
        yielded = null;
        if (_stopAndCancel || !_enumeratorStack.TryPeek(out var top)) return StepResult.Finished;
        if (_task is { IsCompleted: false }) return StepResult.EndSlice;

        if (_task?.Exception is { } taskFailure) Log.Exception(taskFailure.GetBaseException(), NameForInspector);
        _task = null;
        try
        {
            if (top.MoveNext()) return Process(top, ref yielded);
            if (_enumeratorStack.Count == 1) return StepResult.Finished;

            _enumeratorStack.Pop();
            return StepResult.GoOn;
        }
        catch (Exception exception)
        {
            State = $"Error after {State}: {exception}";
            Log.Error("Managed Exception in Timed Enumerator: " + State);
            _stopAndCancel = true;
            return StepResult.Finished;
        }
    }

    private StepResult Process(IEnumerator top, ref object? yielded)
    {
        switch (top.Current)
        {
            case IEnumerator nested:
                if (nested == top) return StepResult.EndSlice;

                _enumeratorStack.Push(nested);
                return StepResult.GoOn;
            case CallAgainRequest request:
                (State, _task) = (request.Message ?? State, request.Task);
                return StepResult.GoOnWithinBudget;
            case Task task:
                _task = task;
                return StepResult.EndSlice;
            case var other:
                (State, yielded) = (other as string ?? State, other);
                return StepResult.EndSlice;
        }
    }

    /// <summary>Asks for the next step within this frame if there is time, and once the task, if any, has ended.</summary>
    public sealed record CallAgainRequest(string? Message = null, Task? Task = null);

    private sealed class FrameBudget
    {
        private readonly Gate.Frame _frameGate = new();

        public long MillisecondsUsed { get; set; }

        public FrameBudget OfThisFrame()
        {
            if (_frameGate.TryEnter()) MillisecondsUsed = 0;
            return this;
        }
    }
}

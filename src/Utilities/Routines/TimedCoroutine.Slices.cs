/*
 * Advances a routine slice by slice within a time budget that timed routines share in a frame.
 * RunSlice repeats Step, which moves the innermost enumerator on, and Process turns the value that
 * it yielded into a StepResult. That result decides whether the slice goes on, ends or finishes
 * the routine through OnDone. Reset has to push an enumerator first, because an empty stack counts
 * as finished.
 */
using System.Collections;
using System.Diagnostics;

namespace Tarnwick.Utils;

public partial class TimedCoroutine
{
    private const float MaxMillisecondsPerFrame = 1000f / 60;

    /// <summary>
    /// The top is the innermost routine, the only one that is advanced; those below wait until it
    /// is popped.
    /// </summary>
    private readonly Stack<IEnumerator> _enumeratorStack = [];
    private readonly Stopwatch _timer = new();
    private Task? _task;

    // Totals since the first start, shown on the developer page. Resetting the routine keeps them.
    private int _yields;
    private int _frames;

    private enum StepResult { Continue, ContinueWithinBudget, EndSlice, Finished }

    /// <summary>Returns false when the routine has ended; otherwise the engine has to wait for <paramref name="yielded"/>.</summary>
    private bool RunSlice(out object? yielded)
    {
        var budget = World.Local<FrameBudget>().OfThisFrame();
        // A step may call Reset or Stop on this very routine; the changed version then ends the
        // loop.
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
        while (version == EnumeratorVersion && ShouldContinue(result, budget));

        var elapsed = _timer.ElapsedMilliseconds;
        budget.MillisecondsUsed += elapsed;
        // Whole milliseconds against about 33.3, so 34 is the first value logged; 50 ms is
        // reported as about x3.
        if (LogsUnoptimizedSections && elapsed > MaxMillisecondsPerFrame * 2 && World.Current.Options.HasEditor)
            Log.Info($"{State} Needs x{elapsed / MaxMillisecondsPerFrame} segmentation");

        _frames++;
        return true;
    }

    /// <summary>
    /// Entering or leaving a nested routine goes on whatever the budget, since no yield to the
    /// caller was asked for.
    /// </summary>
    private bool ShouldContinue(StepResult result, FrameBudget budget) =>
        result == StepResult.Continue || (result == StepResult.ContinueWithinBudget && HasTime(budget));

    /// <summary>
    /// The current slice is not yet part of MillisecondsUsed, so both are added: 10 used plus 6
    /// running fits into 16.67, 10 plus 7 does not.
    /// </summary>
    private bool HasTime(FrameBudget budget) => budget.MillisecondsUsed + _timer.ElapsedMilliseconds <= MaxMillisecondsPerFrame;

    private StepResult Step(out object? yielded)
    {
        yielded = null;
        if (_stopAndCancel || !_enumeratorStack.TryPeek(out var top)) return StepResult.Finished;
        if (_task is { IsCompleted: false }) return StepResult.EndSlice;

        // A failed task is logged but does not end the routine, which goes on after its yield.
        if (_task?.Exception is { } taskFailure) Log.Exception(taskFailure.GetBaseException(), NameForInspector);
        _task = null;
        try
        {
            if (top.MoveNext()) return Process(top, ref yielded);
            if (_enumeratorStack.Count == 1) return StepResult.Finished;

            _enumeratorStack.Pop();
            return StepResult.Continue;
        }
        catch (Exception exception)
        {
            State = $"Error after {State}: {exception}";
            Log.Error("Managed Exception in Timed Enumerator: " + State);
            // Makes OnDone treat the failure as a cancellation: DoneFully stays false and only the
            // exit actions run.
            _stopAndCancel = true;
            return StepResult.Finished;
        }
    }

    private StepResult Process(IEnumerator top, ref object? yielded)
    {
        _yields++;
        switch (top.Current)
        {
            case IEnumerator nested:
                // Pushing an enumerator that yields itself would stack it on itself, so this only
                // ends the slice.
                if (nested == top) return StepResult.EndSlice;

                _enumeratorStack.Push(nested);
                return StepResult.Continue;
            case CallAgainRequest request:
                State = request.Message ?? State;
                // A task still running ends the slice at the next Step; one already completed lets
                // it go on in this frame.
                _task = request.Task;
                return StepResult.ContinueWithinBudget;
            case Task task:
                _task = task;
                return StepResult.EndSlice;
            // Null lands here too: State keeps its text, and the caller gets null to yield.
            case var other:
                State = other as string ?? State;
                yielded = other;
                return StepResult.EndSlice;
        }
    }

    /// <summary>Asks for the next step in the same frame if there is time left, and after <paramref name="Task"/> has ended.</summary>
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

using System.Collections;

namespace Tarnwick.Utils;

/// <summary>
/// Runs a routine in slices. A routine that yields <see cref="TwAsync.CallAgain"/> continues in the same frame, until the time that
/// all timed routines share in one frame is used up. It may also yield nested routines, status texts and tasks.
/// </summary>
public partial class TimedCoroutine(string nameForInspector = "") : IGotName
{
    private List<Action> _onExit = [];
    private List<Action> _onDoneFully = [];
    private int _runningVersion;
    private bool _stopAndCancel;

    public TimedCoroutine(IEnumerator enumerator, string nameForInspector = "")
        : this() => Reset(enumerator, nameForInspector: nameForInspector);

    public string NameForInspector { get; set; } = nameForInspector;

    /// <summary>Logs each slice that takes longer than two frames, where the developer tools are.</summary>
    public bool LogsUnoptimizedSections { get; init; }

    /// <summary>The last status text that the routine yielded, or a description of its start, end or error.</summary>
    public string State { get; private set; } = "";

    public bool Exited { get; private set; }

    /// <summary>Ended without a failure and without being cancelled.</summary>
    public bool DoneFully { get; private set; }

    public int EnumeratorVersion { get; private set; }

    /// <summary>Loads a routine, which can then be started once.</summary>
    public TimedCoroutine Reset(
        IEnumerator enumerator, Action? onExitAction = null, Action? onDoneFullyAction = null, string? nameForInspector = null)
    {
        DoneFully = false;
        Exited = false;
        _stopAndCancel = false;
        EnumeratorVersion++;
        _onExit.Clear();
        _onDoneFully.Clear();
        AddActions(onExitAction, onDoneFullyAction);
        _task = null;
        _enumeratorStack.Clear();
        _enumeratorStack.Push(enumerator);
        State = "Resetting: " + enumerator;
        NameForInspector = nameForInspector.IsNullOrEmpty() ? $"{enumerator}" : nameForInspector;
        return this;
    }

    /// <summary>Ends a running <see cref="GetCoroutine"/> without calling any of the actions.</summary>
    public void Stop() => EnumeratorVersion++;

    /// <summary>Ends the routine at its next step; only the exit actions run.</summary>
    public void StopAndCancel() => _stopAndCancel = true;

    /// <summary>The enumerator to pass to <see cref="Component.StartRoutine"/>.</summary>
    public IEnumerator GetCoroutine(Action? onExitAction = null, Action? onDoneFullyAction = null)
    {
        if (!TryStart()) yield break;

        AddActions(onExitAction, onDoneFullyAction);
        var version = EnumeratorVersion;
        while (version == EnumeratorVersion && RunSlice(out var yielded)) yield return yielded;
    }

    /// <summary>Runs it as a task, which ignores the wait instructions that it yields.</summary>
    public async Task StartTask(Action? onExitAction = null, Action? onDoneFullyAction = null)
    {
        var slices = GetCoroutine(onExitAction, onDoneFullyAction);
        while (slices.MoveNext()) await Task.Yield();
    }

    /// <summary>Runs one slice; returns false when the routine has finished.</summary>
    public bool MoveNext() => RunSlice(out _);

    protected virtual void OnDone()
    {
        var cancelled = _stopAndCancel;
        Exited = true;
        DoneFully = !cancelled;

        // Replaced before they run, because an action may reset this routine and add new ones.
        var onExit = _onExit;
        var onDoneFully = _onDoneFully;
        _onExit = [];
        _onDoneFully = [];

        RunAll(onExit, exception => $"Eception in OnExit of TimedEnumerator: {State}{exception}");
        if (cancelled) State = "Stopped and cancelled after " + State;
        else RunAll(onDoneFully, exception => $"Exception in OnFully Done {exception}");
    }

    private bool TryStart()
    {
        if (_enumeratorStack.Count == 0) return RefuseStart("No enumerator");
        if (_runningVersion == EnumeratorVersion) return RefuseStart("This enumerator is already running");

        State = "Starting";
        _runningVersion = EnumeratorVersion;
        return true;
    }

    private bool RefuseStart(string reason)
    {
        State = reason;
        Log.Error(reason);
        return false;
    }

    private void AddActions(Action? onExit, Action? onDoneFully)
    {
        if (onExit is not null) _onExit.Add(onExit);
        if (onDoneFully is not null) _onDoneFully.Add(onDoneFully);
    }

    private void RunAll(List<Action> actions, Func<Exception, string> describe)
    {
        foreach (var action in actions)
        {
            try
            {
                action();
            }
            catch (Exception exception)
            {
                State = describe(exception);
                Log.Error(State);
            }
        }
    }
}

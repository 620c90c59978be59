using System.Collections;

namespace Tarnwick.Utils;

/// <summary>
/// Runs a routine in slices. A routine that yields <see cref="TwAsync.CallAgain"/> goes on within the same frame while the budget
/// that all timed routines share lasts. It may also yield nested routines, status texts and tasks.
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

    /// <summary>What the routine last said about itself, or what last happened to it.</summary>
    public string State { get; private set; } = "";

    public bool Exited { get; private set; }

    /// <summary>Ended without a failure and without being cancelled.</summary>
    public bool DoneFully { get; private set; }

    public int EnumeratorVersion { get; private set; }

    /// <summary>Loads a routine, which can then be started once.</summary>
    public TimedCoroutine Reset(
        IEnumerator enumerator, Action? onExitAction = null, Action? onDoneFullyAction = null, string? nameForInspector = null)
    {
        DoneFully = Exited = _stopAndCancel = false;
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

    /// <summary>Makes a running driver end quietly: no action runs.</summary>
    public void Stop() => EnumeratorVersion++;

    /// <summary>Ends the routine at its next step; only the exit actions run.</summary>
    public void StopAndCancel() => _stopAndCancel = true;

    /// <summary>The steps for the engine's routine runner.</summary>
    public IEnumerator GetCoroutine(Action? onExitAction = null, Action? onDoneFullyAction = null)
    {
        if (!TryStart()) yield break;

        AddActions(onExitAction, onDoneFullyAction);
        var version = EnumeratorVersion;
        while (version == EnumeratorVersion && RunSlice(out var yielded)) yield return yielded;
    }

    /// <summary>Runs it as a task. The engine's waits are not honoured.</summary>
    public async Task StartTask(Action? onExitAction = null, Action? onDoneFullyAction = null)
    {
        var slices = GetCoroutine(onExitAction, onDoneFullyAction);
        while (slices.MoveNext()) await Task.Yield();
    }

    /// <summary>Runs one slice by hand; false when the routine has finished.</summary>
    public bool MoveNext() => RunSlice(out _);

    protected virtual void OnDone()
    {
        var (onExit, onDoneFully, cancelled) = (_onExit, _onDoneFully, _stopAndCancel);
        (Exited, DoneFully, _onExit, _onDoneFully) = (true, !cancelled, [], []);

        RunAll(onExit, exception => $"Eception in OnExit of TimedEnumerator: {State}{exception}");
        if (cancelled) State = "Stopped and cancelled after " + State;
        else RunAll(onDoneFully, exception => $"Exception in OnFully Done {exception}");
    }

    private bool TryStart()
    {
        var refusal = _enumeratorStack.Count == 0 ? "No enumerator"
            : _runningVersion == EnumeratorVersion ? "This enumerator is already running"
            : null;
        State = refusal ?? "Starting";
        if (refusal is not null) Log.Error(refusal);
        else _runningVersion = EnumeratorVersion;
        return refusal is null;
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
                Log.Error(State = describe(exception));
            }
        }
    }
}

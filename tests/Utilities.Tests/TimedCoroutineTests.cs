/*
 * Checks when a TimedCoroutine steps, waits, ends or fails, whether it is driven by MoveNext, by
 * Routine.Start, as a task or by a manager. Steps writes a name into _trace each time it is
 * resumed, so the order of entries in that list shows the order of execution. Frames advance only
 * through World, which makes the slices observable one by one.
 */
using System.Collections;

namespace Utilities.Tests;

public sealed class TimedCoroutineTests : WorldTest
{
    private readonly List<string> _trace = [];

    /// <summary>
    /// The nested enumerator runs inside the first slice, so three entries exist before any frame
    /// has passed; the null then ends the slice. Starting the same routine a second time logs an
    /// error and must not step it, or a fourth entry would appear.
    /// </summary>
    [Fact]
    public void Nested_routines_run_within_the_slice_and_a_plain_yield_ends_it()
    {
        var routine = new TimedCoroutine(Steps("outer", Steps("inner"), null));
        Routine.Start(routine.GetCoroutine(() => _trace.Add("exit"), () => _trace.Add("done")));
        Routine.Start(routine.GetCoroutine());
        Assert.Equal(["outer", "inner", "outer"], _trace);
        Assert.Equal(["This enumerator is already running"], Errors);

        World.Step();
        Assert.Equal(["outer", "exit", "done"], _trace[3..]);
    }

    /// <summary>
    /// MoveNext returns true while work is left. Slow uses up the frame by sleeping for 20 ms, so
    /// the next routine in that frame cannot finish either, although CallAgain would let it go on
    /// at once if time were left. In a later frame with time left, a new routine passes two such
    /// yields in one call and returns false.
    /// </summary>
    [Fact]
    public void The_budget_of_a_frame_is_shared_and_renewed()
    {
        Assert.True(new TimedCoroutine(Slow()).MoveNext());
        Assert.True(new TimedCoroutine(Steps("starved", TwAsync.CallAgain())).MoveNext());

        // A busy machine can use up the time of a frame, so it is enough that one of many frames has time left.
        World.RunUntil(() => !new TimedCoroutine(Steps("quick", TwAsync.CallAgain(), TwAsync.CallAgain())).MoveNext());

        static IEnumerator Slow()
        {
            Thread.Sleep(20);
            yield return TwAsync.CallAgain();
        }
    }

    [Fact]
    public void A_routine_runs_as_a_task_or_on_a_component()
    {
        var task = new TimedCoroutine(Steps("task", "waiting")).StartTask();
        Steps("component", "waiting").StartTimedCoroutine(Show(new Image()), () => _trace.Add("exit"));
        Assert.False(task.IsCompleted);
        World.RunUntil(() => task.IsCompletedSuccessfully && _trace.Contains("exit"));
        Assert.Equal((2, 2), (_trace.Count(entry => entry == "task"), _trace.Count(entry => entry == "component")));
    }

    /// <summary>
    /// The yielded string names the section that has just run, here one that blocked for 40 ms. The
    /// number after x depends on the machine, so only its first digit is matched.
    /// </summary>
    [Fact]
    public void A_section_that_holds_up_the_frames_is_reported_to_developers()
    {
        using var world = new World(new() { HasEditor = true });
        Log.Received += entry => _trace.Add(entry.Message);
        new TimedCoroutine(Sections()) { LogsUnoptimizedSections = true }.MoveNext();
        Assert.Matches(@"^Sorting Needs x\d.* segmentation$", Assert.Single(_trace));

        static IEnumerator Sections()
        {
            Thread.Sleep(40);
            yield return "Sorting";
        }
    }

    /// <summary>
    /// A yielded task is waited for: the second MoveNext returns true without resuming the steps.
    /// The message is "lost" itself, so the exception is logged without the AggregateException that
    /// a task wraps around it.
    /// </summary>
    [Fact]
    public void A_failed_task_is_logged_before_the_routine_resumes()
    {
        var download = new TaskCompletionSource();
        var routine = new TimedCoroutine(Steps("step", download.Task));
        Log.Received += entry => _trace.Add(entry.Exception!.Message);
        Assert.True(routine.MoveNext());
        Assert.True(routine.MoveNext());

        download.SetException(new IOException("lost"));
        Assert.False(routine.MoveNext());
        Assert.Equal(["step", "lost", "step"], _trace);
    }

    /// <summary>
    /// The Select is lazy, so its exception comes up on the first step and not while the routine is
    /// built. A failed routine counts as exited but not as fully done. The stopped one leaves only
    /// its first step, and the extra frames show that its exit action does not follow later.
    /// </summary>
    [Fact]
    public void A_failure_runs_only_the_exit_actions_and_stopping_runs_none()
    {
        var failing = new TimedCoroutine(Enumerable.Range(0, 1).Select<int, object>(_ => throw new IOException()).GetEnumerator());
        Routine.Start(failing.GetCoroutine(() => _trace.Add("exit"), () => _trace.Add("done")));
        Assert.True(failing.Exited);
        Assert.False(failing.DoneFully);

        var stopped = new TimedCoroutine(Steps("step", "waiting"));
        Routine.Start(stopped.GetCoroutine(() => _trace.Add("exit")));
        stopped.Stop();
        World.Run(0.1);
        Assert.Equal(["exit", "step"], _trace);
    }

    /// <summary>
    /// Routine a ends in the first pass, and its exit action adds c while the manager is still
    /// going through its routines. c must wait for the second pass, and removing a must not make
    /// the pass skip b.
    /// </summary>
    [Fact]
    public void A_routine_added_during_a_pass_neither_steps_twice_nor_keeps_another_from_its_step()
    {
        var manager = new TwAsync.TimedCoroutinesManager();
        manager.Add(Steps("a"), onExit: () => manager.Add(Steps("c")));
        manager.Add(Steps("b", "waiting"));

        manager.UpdateManagedCoroutines();
        Assert.Equal(["a", "b"], _trace);
        manager.UpdateManagedCoroutines();
        Assert.Equal(["a", "b", "b", "c"], _trace);
        Assert.Equal(0, manager.GetActiveCoroutinesCount);
    }

    /// <summary>
    /// Nothing runs until the first MoveNext. A routine with n yields leaves n + 1 entries if it
    /// runs to its end.
    /// </summary>
    private IEnumerator Steps(string name, params object?[] yields)
    {
        _trace.Add(name);
        foreach (var yielded in yields)
        {
            yield return yielded;
            _trace.Add(name);
        }
    }
}

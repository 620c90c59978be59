/*
 * Checks the gates, which remember a last value, frame or time and tell whether something new has
 * come, together with the timers, segmenters, locks and fallbacks built for the same kind of
 * polling. Each test makes its own object and calls it in a fixed order, because the answers
 * depend on what earlier calls stored. Time passes only where a test moves it with World.Step or
 * World.Run, so the expected sequences can be worked out by hand. Where a mistake is to be logged
 * rather than thrown, the test reads Errors.
 */
using System.Collections;

namespace Utilities.Tests;

public sealed class GateTests : WorldTest
{
    [Fact]
    public void A_value_gate_reports_its_first_value_and_then_only_changes()
    {
        // No start value is given, so even 0, the default of an int, counts as new. IsDirty only
        // asks and stores nothing, which is why TryChange(0) still succeeds after it.
        var gate = new Gate.Integer();
        Assert.True(gate.IsDirty(0));
        Assert.True(gate.TryChange(0, out var wasInitialized));
        Assert.False(wasInitialized);
        Assert.False(gate.TryChange(0));
        Assert.True(gate.TryChange(6));
    }

    [Fact]
    public void Thresholds_include_their_bound_for_numbers_but_not_for_vectors()
    {
        Assert.True(new Gate.Float(0).TryChange(0.1f, 0.1));
        Assert.False(new Gate.Double(0).TryChange(0.09, 0.1));
        // The distance moved is exactly 1, equal to the threshold, and for a vector that is not
        // yet a change.
        Assert.False(new Gate.Vector3Value(Vector3.Zero).TryChange(Vector3.UnitZ, 1));

        // A quaternion and its negative describe the same rotation, so the angle between them is 0
        // and TryChange refuses. IsDirty compares the components, which do differ.
        var rotation = new Gate.QuaternionValue(Quaternion.Identity);
        Assert.False(rotation.TryChange(-Quaternion.Identity, 0));
        Assert.True(rotation.IsDirty(-Quaternion.Identity));
    }

    [Fact]
    public void Leaving_NaN_is_a_change_and_reaching_it_is_not()
    {
        // A difference from NaN is NaN, and comparing that with a threshold gives false. Leaving
        // NaN therefore has to be recognised apart from the threshold: 1 is reported even with a
        // threshold of 5.
        Assert.True(new Gate.Double(double.NaN).TryChange(1));
        Assert.True(new Gate.Float(float.NaN).TryChange(1, 5));
        Assert.True(new Gate.Vector2Value(new Vector2(float.NaN, 0)).TryChange(Vector2.One, 5));
        Assert.False(new Gate.Double(1).TryChange(double.NaN));
        Assert.False(new Gate.Double(double.NaN).TryChange(double.NaN));
    }

    [Fact]
    public void A_frame_gate_admits_one_caller_a_frame()
    {
        var gate = new Gate.Frame();
        Assert.True(gate.TryEnter());
        Assert.False(gate.TryEnter());
        // Resetting the flag reopens the gate within the same frame; after that a new frame opens
        // it without help.
        gate.DoneThisFrame = false;
        Assert.True(gate.TryEnter());
        World.Step();
        Assert.True(gate.TryEnter());
    }

    [Fact]
    public void A_time_gate_counts_from_its_last_success_and_stays_exact_for_months()
    {
        // A hundred days are 8,640,000 seconds, where neighbouring float values lie a whole second
        // apart. Steps of 0.01 would be lost if the gate kept its time as a float.
        World.Step(TimeSpan.SecondsPerDay * 100);
        var gate = new Gate.PlexoTimeUnScaled();
        Assert.False(gate.TryUpdateIfTimePassed(0));
        // Three steps make 0.03, the first sum to reach 0.025. Counting restarts at that success,
        // so the next comes three steps later, not at the fifth step where 0.05 is reached.
        Assert.Equal([false, false, true, false, false, true], Enumerable.Range(0, 6).Select(_ =>
        {
            World.Step(0.01);
            return gate.TryUpdateIfTimePassed(0.025);
        }));
    }

    [Fact]
    public void Gates_allocate_nothing()
    {
        var number = new Gate.Double();
        var color = new Gate.ColorValue();
        var frame = new Gate.Frame();
        var time = new Gate.SystemTime();

        // The first call only defines a gate; the second creates the comparer that all gates of a type share.
        TryAll(0);
        TryAll(0.5f);
        var before = GC.GetAllocatedBytesForCurrentThread();
        TryAll(1);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        // The single bar does not short-circuit, so all four gates run in each call whatever the
        // first ones return.
        bool TryAll(float value) =>
            number.TryChange(value) | color.TryChange(Color.White * value) | frame.TryEnter() | time.TryUpdateIfTimePassed(1);
    }

    [Fact]
    public void A_version_is_cleared_only_by_enough_changes()
    {
        // A new version starts out dirty, so the first clear succeeds. Two assignments of true
        // then count as two changes: asking for three fails and keeps the count, and asking for
        // two clears it.
        var version = new Gate.DirtyVersion();
        Assert.True(version.TryClear());
        Assert.False(version.TryClear());
        version.IsDirty = true;
        version.IsDirty = true;
        Assert.False(version.TryClear(3));
        Assert.True(version.TryClear(2));
    }

    [Fact]
    public void Segments_carry_their_remainder_and_subtract_what_was_returned_in_advance()
    {
        var segmenter = new LogicWrappers.TimeFixedSegmenter(1, returnOnFirstRequest: 1);
        // The first request returns 1 in advance. At 0.6 no segment is full, so the advance is
        // taken back as -1; 1.2 gives 1 and leaves 0.2, 0.8 gives 0, and 2.1 gives 2.
        Assert.Equal([1, -1, 1, 0, 2], new[] { 0, 0.6, 0.6, 0.6, 1.3 }.Select(seconds =>
        {
            World.Run(seconds);
            return segmenter.GetSegmentsAndUpdate();
        }));
    }

    [Fact]
    public void A_colour_gate_compares_bytes_and_names_its_colour()
    {
        var gate = new Gate.ColorValue();
        Assert.Equal("NOT INIT", gate.GetReadOnlyName());
        Assert.True(gate.TryChange32(255, 0, 0, 128));
        Assert.False(gate.TryChange32(255, 0, 0, 128));
        Assert.Equal("RGBA(1.000, 0.000, 0.000, 0.502)", gate.GetReadOnlyName());
    }

    [Fact]
    public void A_timer_is_lengthened_by_a_maximum_and_shortened_only_by_a_restart()
    {
        var timer = new LogicWrappers.Timer();
        Assert.True(timer.IsFinished);
        // The shorter maximum of 5 must not cut the 10 already set, so the timer still runs after
        // 6 seconds. Restart replaces the remaining 4 seconds with 1.
        timer.SetMax(10);
        timer.SetMax(5);
        World.Run(6);
        Assert.False(timer.IsFinished);
        timer.Restart(1);
        World.Run(1.1);
        Assert.True(timer.IsFinished);
    }

    [Fact]
    public void A_routine_waits_for_a_lock_that_it_yields()
    {
        var loop = new LoopLock();
        var skip = loop.Lock();
        var passed = false;
        Routine.Start(Pass());
        World.Run(0.1);
        Assert.False(passed);
        skip.Dispose();
        World.Run(0.1);
        Assert.True(passed);

        IEnumerator Pass()
        {
            yield return loop;
            passed = true;
        }
    }

    [Fact]
    public void A_value_that_is_not_set_falls_back_and_reports_only_a_direct_read()
    {
        // Get and GetManualEnum cover for the missing value silently. Only reading ManualValue
        // logs an error, so the check for no errors has to come before that read.
        var day = new Fallback.EnumValueUndefined();
        Assert.Equal((5, 6), (day.Get(5), day.Get(() => 6)));
        Assert.Equal(DayOfWeek.Sunday, day.GetManualEnum<DayOfWeek>());
        Assert.Empty(Errors);
        Assert.Equal(0, day.ManualValue);
        Assert.Equal(["Getting unset Int32 Value. Returning default"], Errors);

        day.SetManualEnum(DayOfWeek.Friday);
        // Friday is 5. The fallback throws if it is called, which proves that a set value is
        // returned without evaluating it.
        Assert.Equal((5, DayOfWeek.Friday), (day.Get(() => throw new InvalidOperationException()), day.GetManualEnum<DayOfWeek>()));
    }

    [Fact]
    public void A_loop_lock_refuses_reentrance_and_a_failed_task_throws_once()
    {
        var loop = new LoopLock();
        // The refused second Lock must not disturb the first one, whose disposal still unlocks the
        // loop.
        using (loop.Lock()) Assert.Throws<InvalidOperationException>(() => loop.Lock());
        Assert.True(loop.Unlocked);

        var waiter = new LogicWrappers.TaskResultWaiter<string>(Task.FromException<string>(new IOException()), null);
        Assert.Throws<AggregateException>(() => waiter.TryGetValue(out _));
        Assert.Equal("NotStarted", waiter.Status);
    }
}

using System.Collections;
using R3;

namespace Engine.Tests.Timing;

public sealed class TimingTests : WorldTest
{
    private readonly List<int> _frames = [];

    [Fact]
    public void A_routine_and_a_nested_one_start_without_waiting_for_a_frame()
    {
        var routine = Routine.Start(Outer());
        World.RunUntil(() => routine.IsDone);
        Assert.Equal([0, 1, 1, 1, 61, 90], _frames);

        IEnumerator Outer()
        {
            yield return Inner();
            Mark();
            yield return Wait.EndOfFrame;
            Mark();
            yield return Wait.Seconds(1);
            Mark();
            yield return Tween.Run(null, 0.48f, _ => { });
            Mark();
        }

        IEnumerator Inner()
        {
            Mark();
            yield return null;
            Mark();
        }
    }

    [Fact]
    public void Routines_and_tweens_end_with_their_owner()
    {
        var owner = Show(new Group());
        var ends = new List<string>();
        owner.StartRoutine(Endless());
        owner.FadeTo(0, 5).OnComplete(() => ends.Add("completed")).OnKill(() => ends.Add("killed"));
        owner.GameObject.Destroy();
        World.Run(6);
        Assert.Equal(["finally", "killed"], ends);

        var hidden = Show(new Group());
        hidden.StartRoutine(Endless());
        hidden.Active = false;
        Assert.Equal(["finally", "killed", "finally"], ends);

        IEnumerator Endless()
        {
            try
            {
                while (true) yield return null;
            }
            finally
            {
                ends.Add("finally");
            }
        }
    }

    [Fact]
    public void Tasks_continue_in_the_next_frame_and_their_exceptions_are_logged()
    {
        Work().Forget();
        World.Run(1);
        Assert.Equal([1, 2, 32], _frames);
        Assert.Contains("lost", Assert.Single(Errors));

        async Task Work()
        {
            await Task.Yield();
            Mark();
            await Task.Yield();
            Mark();
            await Wait.Seconds(0.5);
            Mark();
            throw new InvalidOperationException("lost");
        }
    }

    [Fact]
    public void The_exception_of_a_task_that_nobody_awaits_is_logged()
    {
        using var logging = World.LogUnobservedTasks();
        Drop();
        GC.Collect();
        GC.WaitForPendingFinalizers();
        World.Step();
        Assert.Contains(Errors, error => error.Contains("dropped"));

        static void Drop() => Task.FromException(new InvalidOperationException("dropped"));
    }

    [Fact]
    public void Reactive_timers_use_the_worlds_clock_and_stop_while_away()
    {
        using var ticks = Observable.Interval(TimeSpan.FromSeconds(0.5)).Subscribe(_ => Mark());
        World.Run(1);
        World.SetAway(true);
        World.Run(10);
        World.SetAway(false);
        World.Run(0.5);
        Assert.Equal([30, 60, 90], _frames);
    }

    [Theory]
    [InlineData(0f, 1, 10f)]
    [InlineData(0.3f, 1, 10f)]
    [InlineData(0.3f, 2, 0f)]
    [InlineData(0.3f, 3, 10f)]
    public void A_tween_completes_once_and_sets_the_exact_end_value(float seconds, int loops, float end)
    {
        var value = 0f;
        var completions = 0;
        Tween.To(null, () => value, next => value = next, 10, seconds).Eased(Ease.OutBack).Looped(loops).OnComplete(() => completions++);
        World.Run(2);
        Assert.Equal(end, value);
        Assert.Equal(1, completions);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(Tween.Endless, false)]
    public void Only_a_tween_with_an_end_has_each_of_its_frames_drawn(int loops, bool isDrawn)
    {
        Tween.Run(null, 0.1f, _ => { }).Looped(loops);
        World.Step();
        Assert.Equal(isDrawn, Screen.IsDrawRequested);
        World.Run(0.2);
        Assert.False(Screen.IsDrawRequested);
    }

    [Fact]
    public void A_wait_ends_in_time_without_having_its_frames_drawn()
    {
        Tween.After(null, 0.1f, Mark);
        World.Step();
        Assert.False(Screen.IsDrawRequested);
        World.Run(1);
        Assert.Equal([6], _frames);
    }

    [Fact]
    public void The_length_of_a_slow_frame_is_limited_only_in_scaled_time()
    {
        World.Step(2);
        Assert.Equal(1f / 30, Time.DeltaTime);
        Assert.Equal(2, Time.UnscaledDeltaTime);
    }

    private void Mark() => _frames.Add(Time.FrameCount);
}

using Engine.Hosting;

namespace Engine.Tests.Hosting;

public sealed class EndingTests : WorldTest
{
    private readonly ManualResetEventSlim _killed = new();
    private int _quits;

    [Fact]
    public void Another_thread_ends_the_game_only_between_two_frames_and_none_runs_afterwards()
    {
        var isInFrame = false;
        var interruptedFrames = 0;
        for (var round = 1; round <= 200; round++)
        {
            using var world = new World();
            world.Canvas.AddChild(new Quitting(() =>
            {
                _quits++;
                if (Volatile.Read(ref isInFrame)) interruptedFrames++;
            }));
            var ending = new Ending { KillProcess = _killed.Set };
            ending.Watch(world);
            using var sameMoment = new Barrier(2);
            var main = new Thread(() => RunFrames(ending, sameMoment));
            main.Start();
            while (!_killed.IsSet)
            {
                sameMoment.SignalAndWait();
                ending.EndNow();
            }

            Assert.True(SpinWait.SpinUntil(() => main.ThreadState == ThreadState.WaitSleepJoin, TimeSpan.FromSeconds(10)));
            Assert.Equal((round, 0, false), (_quits, interruptedFrames, isInFrame));
            main.Interrupt();
            main.Join();
            _killed.Reset();
        }

        void RunFrames(Ending ending, Barrier sameMoment)
        {
            try
            {
                while (true)
                {
                    ending.EnterSystem();
                    sameMoment.SignalAndWait();
                    ending.LeaveSystem();
                    Volatile.Write(ref isInFrame, true);
                    Thread.SpinWait(5000);
                    Volatile.Write(ref isInFrame, false);
                }
            }
            catch (ThreadInterruptedException)
            {
                // The test is over.
            }
        }
    }

    [Fact]
    public void A_main_thread_stuck_in_a_frame_is_ended_without_saving_but_after_the_present_write()
    {
        World.Canvas.AddChild(new Quitting(() => _quits++));
        var ending = new Ending { KillProcess = _killed.Set, Patience = TimeSpan.FromMilliseconds(10) };
        ending.Watch(World);
        using (World.Unfinished.Begin())
        {
            ending.EndSoon();
            Assert.False(_killed.Wait(TimeSpan.FromMilliseconds(200)));
        }

        Assert.True(_killed.Wait(TimeSpan.FromSeconds(10)));
        Assert.Equal(0, _quits);
    }

    private sealed class Quitting(Action quit) : Component
    {
        protected internal override void OnQuit() => quit();
    }
}

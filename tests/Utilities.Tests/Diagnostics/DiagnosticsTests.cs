/*
 * Checks the logging helpers and the time profiler: how repeated messages are thinned out, which
 * records a full log buffer retains, and how timers and stopwatches report. Time passes when
 * World.Step is called, so the seconds in the expected texts are exact. Most results are read from
 * the Errors list of the base class, whose order matters in the comparisons. The stopwatch test
 * builds a world of its own because it needs other options.
 */
namespace Utilities.Tests.Diagnostics;

public sealed class DiagnosticsTests : WorldTest
{
    [Fact]
    public void A_repeated_error_is_logged_less_and_less_often()
    {
        for (var i = 0; i < 20; i++) TwLog.ChillLogger.LogErrosExpOnly(() => "x", "key");
        // The key was used by the calls above, so this message is expected to stay out of the
        // list.
        TwLog.ChillLogger.LogErrorOnce("seen before", "key");
        TwLog.ChillLogger.LogWarningOnce("x", "");
        TwLog.ChillLogger.LogErrorOnce(action: null, key: null);
        // After the fourth repeat the count has to double before the next entry: 4, 8, 16. Twenty
        // calls do not reach 32. A call without a usable key is still logged, with a prefix.
        Assert.Equal(["x", "1 times: x", "2 times: x", "3 times: x", "4 times: x", "8 times: x", "16 times: x", "Chill Key is Null: x",
            "Chill Key is Null: "], Errors);
    }

    [Fact]
    public void An_instance_logger_counts_suppressed_calls_and_is_silent_in_a_release()
    {
        TwDebug.ForceDebugOption();
        var logger = new TwLog.ChillLogger("net");
        logger.Log("down");
        logger.Log("down");
        World.Step(6);
        logger.Log("down");
        // Four calls are held back and the fifth is logged, hence "+ 4 calls".
        for (var i = 0; i < 5; i++) logger.Log_Every(3, "slow");
        // No time has passed since the last entry, so this exception is suppressed; the one logged
        // after six more seconds gets through.
        logger.Log(new IOException("too soon"));
        World.Step(6);
        logger.Log(new IOException("lost"));
        TwDebug.IsRelease = true;
        logger.Log_Now("unheard", asError: true);

        Assert.Equal(["net: down [at 0]", "net: down [+ 1 calls] [6 s. later]", "net: slow [+ 4 calls] [0 s. later]"], Errors.Take(3));
        Assert.Contains("lost", Errors.Skip(3).Single());
    }

    [Fact]
    public void The_log_buffer_keeps_the_oldest_and_the_newest()
    {
        TwLog.LogHandler.SavingLogs = true;
        for (var line = 1; line <= 302; line++) Log.Info($"{line}");
        // Record 150 is followed directly by 301: the first 150 lines stay, and 151 to 300 have
        // been dropped from the newer part.
        Assert.Equal(["150", "301", "302"], TwLog.LogHandler.Logs.Skip(149).Select(record => record.Log));
    }

    [Fact]
    public void Each_kind_of_timer_keeps_its_own_figure()
    {
        var group = TwDebug.TimeProfiler.Instance["Loading"];
        TwDebug.TimeProfiler.TimerCollectionElements.ValueBase[] timers = [group.Sum("s"), group.Avg("a"), group.Max("m"), group.Last("l")];
        foreach (var timer in timers)
        {
            timer.OnComplete(50, "", -1);
            timer.OnComplete(30, "", -1);
        }

        // From 50 and 30 come the sum 80, the average 40, the maximum 50 and the last value 30,
        // together 200.
        Assert.Equal([80, 40, 50, 30], timers.Select(timer => timer.GetTotalTicksDuration()));
        Assert.Equal(200, TwDebug.TimeProfiler.Instance.TotalTicks());

        // "s" already belongs to a sum timer, so asking for a maximum gives a dummy and an error.
        // Measure logs the exception instead of passing it on, and the sum timer stays registered.
        group.Max("s").Measure(() => throw new IOException("lost"));
        Assert.Same(timers[0], group.Sum("s"));
        Assert.Collection(Errors, error => Assert.Contains("Returning dummy", error), error => Assert.Contains("lost", error));
    }

    [Fact]
    public void Timers_can_be_created_on_several_threads_at_once()
    {
        const int Steps = 20_000;
        var group = TwDebug.TimeProfiler.Instance["Start-up"];
        // Every step uses a new name, so an entry lost between threads would lower the count.
        Parallel.For(0, Steps, step => group.Max($"{step}"));
        Assert.Equal(Steps, group.Timings.Count());
    }

    [Theory]
    [InlineData(true, 0, true)]
    [InlineData(true, 2, false)]
    [InlineData(false, 0, false)]
    public void A_stopwatch_is_logged_in_an_editor_when_it_ran_long_enough(bool hasEditor, float threshold, bool isLogged)
    {
        using var world = new World(new WorldOptions { HasEditor = hasEditor });
        var logged = new List<string>();
        Log.Received += entry => logged.Add(entry.Message);
        // Leaving the using statement stops the watch, and only then can it be logged.
        using (var timer = TwDebug.TimeProfiler.Start("Loading").SetLogTreshold(threshold)) Assert.StartsWith("Loading->", $"{timer}");
        // Matches exactly one message that begins with "Loading: "; none or several count as not
        // logged.
        Assert.Equal(isLogged, logged is [['L', 'o', 'a', 'd', 'i', 'n', 'g', ':', ' ', ..]]);
    }
}

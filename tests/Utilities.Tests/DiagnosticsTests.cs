/*
 * Checks the chill logger, the log buffer and the profiler's timers through the errors and records
 * that they leave behind. Calls are made in a fixed order, because a key or a timer name remembers
 * its earlier use within a test. World.Step moves the clock on which the logger's pauses depend.
 */
namespace Utilities.Tests;

public sealed class DiagnosticsTests : WorldTest
{
    [Fact]
    public void A_repeated_error_is_logged_less_and_less_often()
    {
        for (var i = 0; i < 20; i++) TwLog.ChillLogger.LogErrosExpOnly(() => "x", "key");
        TwLog.ChillLogger.LogErrorOnce("seen before", "key");
        TwLog.ChillLogger.LogWarningOnce("x", "");
        // Entries come at repeats 1, 2, 3 and 4 and then at doubled counts, so twenty calls end
        // with 16. "seen before" is missing because its key had been used.
        Assert.Equal(["x", "1 times: x", "2 times: x", "3 times: x", "4 times: x", "8 times: x", "16 times: x", "Chill Key is Null: x"],
            Errors);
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
        for (var i = 0; i < 5; i++) logger.Log_Every(3, "slow");
        // From here even Log_Now is silent, which leaves exactly three entries.
        TwDebug.IsRelease = true;
        logger.Log_Now("unheard", asError: true);

        Assert.Equal(["net: down [at 0]", "net: down [+ 1 calls] [6 s. later]", "net: slow [+ 4 calls] [0 s. later]"], Errors);
    }

    [Fact]
    public void The_log_buffer_keeps_the_oldest_and_the_newest()
    {
        TwLog.LogHandler.SavingLogs = true;
        for (var line = 1; line <= 302; line++) Log.Info($"{line}");
        // Skipping 149 records leaves three: the oldest 150 are kept, and of the later ones just
        // 301 and 302 remain.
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

        Assert.Equal([80, 40, 50, 30], timers.Select(timer => timer.GetTotalTicksDuration()));
        Assert.Equal(200, TwDebug.TimeProfiler.Instance.TotalTicks());

        // A name taken by a sum timer cannot serve as a maximum: a dummy runs the action, and both
        // the clash and the exception are logged.
        group.Max("s").Measure(() => throw new IOException("lost"));
        Assert.Same(timers[0], group.Sum("s"));
        Assert.Collection(Errors, error => Assert.Contains("Returning dummy", error), error => Assert.Contains("lost", error));
    }
}

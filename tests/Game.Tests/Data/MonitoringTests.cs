namespace Game.Tests.Data;

public sealed class MonitoringTests
{
    [Fact]
    public void The_monitor_keeps_only_the_latest_entries()
    {
        using var world = new World();
        var monitor = new MonitoringService();
        monitor.Initialize();

        for (var i = 1; i < 5000; i++) Log.Info($"{i}");
        world.WarnOfLowMemory();

        Assert.Equal(3001, monitor.GetLogs().Count);
        Assert.Equal(5000, monitor.LogIndex);
        Assert.Equal("2000", monitor.GetLogs().First().Title);
        Assert.Equal(new MonitoringLogData("OnLowMemory", "", LogType.Error), monitor.GetLogs().Last());
    }
}

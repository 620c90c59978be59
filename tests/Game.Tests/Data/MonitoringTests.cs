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

    [Theory]
    [InlineData(null, PlexoServicesInitializer.InitializationState.Done)]
    [InlineData("no network", PlexoServicesInitializer.InitializationState.Error)]
    public void The_outcome_of_starting_the_online_services_is_kept(string? failure, PlexoServicesInitializer.InitializationState outcome)
    {
        using var world = new World();
        var services = new ScriptedServices();
        var starter = new PlexoServicesInitializer(services);
        world.Root.AddChild(new GameObject("Online") { Components = [starter] });
        world.Run(0.1);
        Assert.Equal(("production", PlexoServicesInitializer.InitializationState.Initializing), (services.Environment, starter.State));

        if (failure is null) services.Answer.SetResult();
        else services.Answer.SetException(new IOException(failure));
        world.Run(0.1);
        Assert.Equal(outcome, starter.State);
    }

    private sealed class ScriptedServices : IOnlineServices
    {
        public TaskCompletionSource Answer { get; } = new();

        public string Environment { get; private set; } = "";

        public Task Initialize(string environment)
        {
            Environment = environment;
            return Answer.Task;
        }
    }
}

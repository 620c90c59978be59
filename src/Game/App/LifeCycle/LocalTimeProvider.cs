namespace Game.App.LifeCycle;

/// <summary>Game time from the device's clock.</summary>
public sealed partial class LocalTimeProvider : ITimeProvider
{
    private DateTime _currentTime;

    public int FailedAttempts => 0;

    public bool IsInitialized { get; private set; }

    public Task GetTimeAsync()
    {
        _currentTime = Clock.Now;
        IsInitialized = true;
        return Task.CompletedTask;
    }

    public DateTime GetNow() => _currentTime;

    public void Tick(float seconds) => _currentTime = _currentTime.AddSeconds(seconds);

    public HistoricTime GetHistoricInfo()
    {
        // Read again, because the window may have been minimised since GetTimeAsync.
        _currentTime = Clock.Now;
        return new(_currentTime, _currentTime);
    }
}

namespace Game.App.LifeCycle;

/// <summary>The source of game time.</summary>
public interface ITimeProvider
{
    int FailedAttempts { get; }

    bool IsInitialized { get; }

    /// <summary>Reads the current time from the source.</summary>
    Task GetTimeAsync();

    DateTime GetNow();

    /// <summary>Advances the time that <see cref="GetTimeAsync"/> read.</summary>
    void Tick(float seconds);

    HistoricTime GetHistoricInfo();
}

/// <summary>This log-in and the one before it.</summary>
public readonly partial record struct HistoricTime(DateTime LogInTime, DateTime LastLogInTime)
{
    public bool IsValid { get; } = true;
}

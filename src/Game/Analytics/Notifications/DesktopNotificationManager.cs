namespace Game.Analytics.Notifications;

/// <summary>Keeps the scheduled reminders and shows each when it is due, while the game is minimised.</summary>
/// <remarks>
/// The game's timers stop while it is minimised, so this class has its own. That runs on another thread and must not access the game.
/// </remarks>
public sealed class DesktopNotificationManager(ISystemNotifier notifier, TimeProvider time) : INotificationManager, IDisposable
{
    // The wall clock is polled because a single long timer would not count the hours for which the computer sleeps.
    private static readonly TimeSpan PollInterval = TimeSpan.FromSeconds(10);

    private readonly Lock _lock = new();
    private readonly List<(GameNotification Notification, DateTimeOffset Due)> _schedule = [];
    private ITimer? _timer;

    /// <summary>Always null: a desktop notification cannot start the game.</summary>
    public GameNotification? LastNotification => null;

    public IReadOnlyList<GameNotification> Scheduled
    {
        get
        {
            lock (_lock) return [.. _schedule.Select(entry => entry.Notification)];
        }
    }

    public void Schedule(GameNotification notification)
    {
        lock (_lock) _schedule.Add((notification, time.GetUtcNow() + (notification.DeliveryTime - Clock.Now)));
    }

    public void CancelAll()
    {
        lock (_lock) _schedule.Clear();
    }

    public void OnFocusChanged(bool hasFocus)
    {
        _timer?.Dispose();
        _timer = hasFocus ? null : time.CreateTimer(_ => ShowDue(), null, PollInterval, PollInterval);
    }

    public void Dispose() => _timer?.Dispose();

    private void ShowDue()
    {
        var now = time.GetUtcNow();
        List<GameNotification> due;
        lock (_lock)
        {
            due = [.. _schedule.Where(entry => entry.Due <= now).Select(entry => entry.Notification)];
            _schedule.RemoveAll(entry => entry.Due <= now);
        }

        foreach (var notification in due) notifier.Show(notification.Title, notification.Body);
    }
}

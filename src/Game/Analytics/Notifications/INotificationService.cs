namespace Game.Analytics.Notifications;

/// <summary>A reminder, due at a local time of the device. <paramref name="Data"/> is the key of its kind.</summary>
public sealed record GameNotification(string Title, string Body, DateTime DeliveryTime, string Data);

/// <summary>Schedules the reminders to return to the game.</summary>
public interface INotificationService : IService
{
    ReactiveProperty<bool> Mute { get; }

    void ReSchedule();

    void CancelAll();

    /// <summary>The reminder that the player tapped to open the game, if any.</summary>
    GameNotification? GetLastNotification();
}

namespace Game.Analytics.Notifications;

/// <summary>A reminder and the moment of the device's clock at which it is due. <paramref name="Data"/> names its kind.</summary>
public sealed record GameNotification(string Title, string Body, DateTime DeliveryTime, string Data);

/// <summary>The reminders that call the player back.</summary>
public interface INotificationService : IService
{
    ReactiveProperty<bool> Mute { get; }

    void ReSchedule();

    void CancelAll();

    /// <summary>The reminder that opened the game, if one did.</summary>
    GameNotification? GetLastNotification();
}

namespace Game.Analytics.Notifications;

/// <summary>Schedules notifications on the device.</summary>
public interface INotificationManager
{
    /// <summary>The reminder that the player tapped to open the game, if any.</summary>
    GameNotification? LastNotification { get; }

    void Schedule(GameNotification notification);

    void CancelAll();

    void OnFocusChanged(bool hasFocus);
}

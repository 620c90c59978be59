namespace Game.Analytics.Notifications;

/// <summary>What the game needs of a device that shows reminders.</summary>
public interface INotificationManager
{
    /// <summary>The reminder by which the player opened the game, if any.</summary>
    GameNotification? LastNotification { get; }

    void Schedule(GameNotification notification);

    void CancelAll();

    void OnFocusChanged(bool hasFocus);
}

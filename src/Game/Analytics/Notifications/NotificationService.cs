namespace Game.Analytics.Notifications;

/// <summary>Schedules all reminders again whenever the game loses the focus, unless they are muted.</summary>
public abstract class NotificationService(INotificationManager manager) : INotificationService, ISaveLoaded
{
    // Stored in the preferences and not in the save, because it applies to this device.
    private readonly PlayerPrefValue.Bool _mute = new("notifications.mute", false);
    private bool _isLoaded;

    public ReactiveProperty<bool> Mute { get; } = new();

    [Inject] protected ILifeCycleService LifeCycle { get; set; } = null!;

    public virtual Task OnSaveLoaded()
    {
        _isLoaded = true;
        Mute.Value = _mute.GetValue();
        Mute.Subscribe(mute =>
        {
            if (mute != _mute.GetValue()) _mute.SetValue(mute);
            ReSchedule();
        });
        LifeCycle.ApplicationFocusStream.Subscribe(hasFocus =>
        {
            if (!hasFocus) ReSchedule();
            manager.OnFocusChanged(hasFocus);
        });
        return Task.CompletedTask;
    }

    public void ReSchedule()
    {
        if (!_isLoaded)
        {
            Log.Error("_notificationsManager is null");
            return;
        }

        CancelAll();
        if (!Mute.Value) ScheduleNotification();
    }

    public void CancelAll() => manager.CancelAll();

    public GameNotification? GetLastNotification() => manager.LastNotification;

    protected abstract void ScheduleNotification();

    /// <param name="subject">What the body tells about, if it has a placeholder for it.</param>
    protected void Push(LocalizationConst title, LocalizationConst body, TimeSpan delay, string subject = "") =>
        manager.Schedule(new GameNotification(title.Text, body.F(subject), Clock.Now + delay, title.Key));
}

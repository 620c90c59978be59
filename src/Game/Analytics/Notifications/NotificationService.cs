namespace Game.Analytics.Notifications;

/// <summary>Builds the whole set of reminders anew whenever the player leaves, unless they are muted.</summary>
public abstract class NotificationService(INotificationManager manager) : INotificationService, IAutoPersistent
{
    // Not private: the save finds no private field of a base class.
    [Persistent] private protected bool _mute;

    private bool _isLoaded;

    public ReactiveProperty<bool> Mute { get; } = new();

    [Inject] protected ILifeCycleService LifeCycle { get; set; } = null!;

    public virtual Task OnSaveLoaded()
    {
        _isLoaded = true;
        Mute.Value = _mute;
        Mute.Subscribe(mute =>
        {
            _mute = mute;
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

    protected void Push(string titleKey, string body, TimeSpan delay) =>
        manager.Schedule(new GameNotification(LocalizationUtils.GetLocalizedString(titleKey), body, Clock.Now + delay, titleKey));
}

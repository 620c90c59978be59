namespace Game.Analytics.Notifications;

/// <summary>The game's seven reminders.</summary>
public sealed class OxaNotificationService(INotificationManager manager) : NotificationService(manager)
{
    private const int LowestGoalTier = 2;

    private static readonly TimeSpan QuickBooster = TimeSpan.FromMinutes(5);
    private static readonly int[] OfflineHours = [23, 49, 72];

    [Inject] private IQuestService Goals { get; set; } = null!;
    [Inject] private ITutorialQuestService Tasks { get; set; } = null!;
    [Inject] private IMoneyGeneratorService Income { get; set; } = null!;
    [Inject] private IBoosterService Boosters { get; set; } = null!;
    [Inject] private IAnalyticService Analytics { get; set; } = null!;

    public override Task OnSaveLoaded()
    {
        base.OnSaveLoaded();
        if (GetLastNotification() is { } tapped)
        {
            Analytics.LogPushNotificationTapped(tapped.Data);
            CancelAll();
        }

        return Task.CompletedTask;
    }

    protected override void ScheduleNotification()
    {
        var goal = Running<TimerQuest>(Goals.Quests).Where(goal => goal.Prototype.Tier >= LowestGoalTier).MinBy(goal => goal.GetEndSpan());
        if (goal is not null) Remind("goalaccomplished", goal.GetEndSpan(), LocalizationUtils.GetLocalizedString(goal.Prototype.Name));

        foreach (var booster in Boosters.GetTimedBoosterStatesForNotifications().Where(booster => booster.Duration > QuickBooster.Ticks))
            Remind("boostertimerended", booster.TimeLeft(LifeCycle.GameDateTimeLong));

        Remind("passiveincomecapreached", TimeSpan.FromMinutes((long)Income.PassiveIncomeCapMinutes));
        foreach (var hours in OfflineHours) Remind($"offline{hours}hours", TimeSpan.FromHours(hours));
        foreach (var task in Running<TutorialTimerQuest>(Tasks.Quests)) Remind("tutorquestcomebackin2hourscompleted", task.GetEndSpan());
    }

    private static IEnumerable<T> Running<T>(IEnumerable<QuestBase> quests) =>
        quests.Where(quest => quest.State.Value == QuestState.InProgress).OfType<T>();

    private void Remind(string name, TimeSpan delay, string subject = "") =>
        Push($"push.{name}.header", LocalizationUtils.GetLocalizedString($"push.{name}.body").F(subject), delay);
}

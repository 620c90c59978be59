/*
 * Derives the reminders from the running quests, the boosters and the passive income cap. The base
 * class calls ScheduleNotification from ReSchedule, after it has cleared the manager's schedule
 * and only if reminders are not muted, so each run starts from nothing. Push turns each delay into
 * a delivery time counted from now.
 */
namespace Game.Analytics.Notifications;

/// <summary>The game's seven reminders.</summary>
public sealed class OxaNotificationService(INotificationManager manager) : NotificationService(manager)
{
    private const int LowestGoalTier = 2;

    /// <summary>
    /// A booster that lasts this long or less gets no reminder.
    /// </summary>
    private static readonly TimeSpan QuickBooster = TimeSpan.FromMinutes(5);
    private static readonly (int Hours, LocalizationConst Title, LocalizationConst Body)[] Absences =
    [
        (23, Texts.PushOffline23hoursHeader, Texts.PushOffline23hoursBody),
        (49, Texts.PushOffline49hoursHeader, Texts.PushOffline49hoursBody),
        (72, Texts.PushOffline72hoursHeader, Texts.PushOffline72hoursBody),
    ];

    [Inject] private IQuestService Goals { get; set; } = null!;
    [Inject] private ITutorialQuestService Tasks { get; set; } = null!;
    [Inject] private IMoneyGeneratorService Income { get; set; } = null!;
    [Inject] private IBoosterService Boosters { get; set; } = null!;
    [Inject] private IAnalyticService Analytics { get; set; } = null!;

    public override Task OnSaveLoaded()
    {
        // This must come first: it marks the save as loaded, without which ReSchedule only logs an
        // error. Its task is already completed, so nothing is left to await.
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
        // Only the goal that ends first gets a reminder; MinBy gives null if none qualifies.
        var goal = Running<TimerQuest>(Goals.Quests).Where(goal => goal.Prototype.Tier >= LowestGoalTier).MinBy(goal => goal.GetEndSpan());
        if (goal is not null)
        {
            var name = LocalizationUtils.GetLocalizedString(goal.Prototype.Name);
            Push(Texts.PushGoalaccomplishedHeader, Texts.PushGoalaccomplishedBody, goal.GetEndSpan(), name);
        }

        foreach (var booster in Boosters.GetTimedBoosterStatesForNotifications().Where(booster => booster.Duration > QuickBooster.Ticks))
            Push(Texts.PushBoostertimerendedHeader, Texts.PushBoostertimerendedBody, booster.TimeLeft(LifeCycle.GameDateTimeLong));

        // The cast drops a fraction, so a cap of 90.7 minutes gives 90.
        var paidAbsence = TimeSpan.FromMinutes((long)Income.PassiveIncomeCapMinutes);
        Push(Texts.PushPassiveincomecapreachedHeader, Texts.PushPassiveincomecapreachedBody, paidAbsence);
        foreach (var (hours, title, body) in Absences) Push(title, body, TimeSpan.FromHours(hours));
        foreach (var task in Running<TutorialTimerQuest>(Tasks.Quests))
        {
            Push(Texts.PushTutorquestcomebackin2hourscompletedHeader, Texts.PushTutorquestcomebackin2hourscompletedBody,
                task.GetEndSpan());
        }
    }

    private static IEnumerable<T> Running<T>(IEnumerable<QuestBase> quests) =>
        quests.Where(quest => quest.State.Value == QuestState.InProgress).OfType<T>();
}

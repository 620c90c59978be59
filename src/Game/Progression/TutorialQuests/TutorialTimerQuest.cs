namespace Game.Progression.TutorialQuests;

/// <summary>A task that completes after some seconds of game time, which nothing can shorten.</summary>
public sealed class TutorialTimerQuest : QuestBase
{
    private DateTime _startDateTime;
    private DateTime _endDateTime;

    public TimeSpan GetEndSpan() => _endDateTime - _startDateTime - TimeSpan.FromSeconds(Progress);

    /// <param name="amount">The seconds since the start.</param>
    public override void Update(double amount)
    {
        if (State.Value != QuestState.InProgress) return;
        Progress = amount;
        if (GetEndSpan() <= TimeSpan.Zero) Complete();
    }

    protected override void OnQuestStartInternal()
    {
        _startDateTime = LifeCycle.GameDateTime;
        _endDateTime = _startDateTime.AddSeconds(Goal);
    }

    protected override void SubscribeProgressInternal() => Follow(LifeCycle.SecondTick, _ =>
    {
        // Begins anew if the clock was set back to a time before the start. Otherwise the task would take longer.
        if (LifeCycle.GameDateTime < _startDateTime) OnQuestStartInternal();
        Update((LifeCycle.GameDateTime - _startDateTime).TotalSeconds);
    });

    protected override QuestSave CreateSave() =>
        new TimerQuest.TimerQuestSave { StartTime = _startDateTime.ToBinary(), EndTime = _endDateTime.ToBinary() };

    protected override void LoadInternal(QuestSave save)
    {
        if (save is not TimerQuest.TimerQuestSave timer) return;
        _startDateTime = DateTime.FromBinary(timer.StartTime);
        _endDateTime = DateTime.FromBinary(timer.EndTime);
    }
}

namespace Game.Progression.Quests.Triggers;

/// <summary>Holds while the player has an amount of money.</summary>
public sealed class MoneyEarned(IMoneyService money) : QuestTriggerBase
{
    private long _startValue;

    public override bool HasProgression => true;

    public override void Init(object? value) => _startValue = value.ConvertTo().Long();

    public override bool CheckCondition() => money.Money.IsEnough(_startValue);

    public override Observable<Unit> Bind() => money.Money.Current.AsUnitObservable();
}

/// <summary>Holds once a job is unlocked; marks a task of the opening sequence.</summary>
public sealed partial class JobTaken(IJobsService jobs) : QuestTriggerBase
{
    private string _jobId = "";

    public override void Init(object? value) => _jobId = TableValue.Text(value);

    public override bool CheckCondition() => jobs.IsJobUnlocked(_jobId);

    public override Observable<Unit> Bind() => jobs.JobOpened.AsUnitObservable();
}

/// <summary>Holds once another task is claimed, or at once without an id; marks a task of the opening sequence.</summary>
public sealed class TutorialQuestCompleted(ITutorialQuestService tasks) : QuestTriggerBase
{
    private string _requiredId = "";

    public override void Init(object? value) => _requiredId = TableValue.Text(value);

    public override bool CheckCondition() => _requiredId == "" || tasks.IsClaimed(_requiredId);

    public override Observable<Unit> Bind() => tasks.QuestClaimed.AsUnitObservable();
}

/// <summary>Holds once the first tutorial is finished; the base of the triggers that put a task into the rotation.</summary>
public abstract partial class TutorialQuestsCompletedTrigger : QuestTriggerBase
{
    private int _levelRequirement;

    [Inject] private ITutorialService Tutorials { get; set; } = null!;
    [Inject] private ITutorialQuestService Tasks { get; set; } = null!;
    [Inject] private IPlayerService Player { get; set; } = null!;

    public override bool CheckCondition() =>
        Player.Level.CurrentValue >= _levelRequirement && Tutorials.IsFinished(RowIds.Tutorials.Opening);

    public override Observable<Unit> Bind() => Tasks.QuestClaimed.AsUnitObservable();

    protected void RequireLevel(object? value) => _levelRequirement = TableValue.OrLog(() => value.ConvertTo().Int(), 0);
}

/// <summary>Marks a short task of the rotation.</summary>
public class ShortQuestCompleted : TutorialQuestsCompletedTrigger;

/// <summary>Marks a long task of the rotation.</summary>
public class LongQuestCompleted : TutorialQuestsCompletedTrigger;

/// <summary>Marks a short task that is offered from a level on.</summary>
public sealed class ShortQuestCompletedLevelGate : ShortQuestCompleted
{
    public override void Init(object? value) => RequireLevel(value);
}

/// <summary>Marks a long task that is offered from a level on.</summary>
public sealed class LongQuestCompletedLevelGate : LongQuestCompleted
{
    public override void Init(object? value) => RequireLevel(value);
}

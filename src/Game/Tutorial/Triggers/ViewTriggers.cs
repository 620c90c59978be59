using Game.Screens.Features.Goals;

namespace Game.Tutorial.Triggers;

/// <summary>Holds while a window is on top.</summary>
public partial class ViewTutorialTrigger(IViewService views) : ITutorialTrigger
{
    private ViewType _viewType;

    public virtual void Initialize(TutorialTriggerPrototype prototype) =>
        _viewType = TableValue.Text(prototype.Value).ParseEnum<ViewType>();

    public virtual bool CheckStart() => views.LatestTopVisibleView.CurrentValue == _viewType;

    public Observable<Unit> Bind() => views.LatestTopVisibleView.AsUnitObservable();
}

/// <summary>Holds while a window is not on top, also before it was ever opened.</summary>
public sealed partial class ViewClosedTutorialTrigger(IViewService views) : ViewTutorialTrigger(views)
{
    public override bool CheckStart() => !base.CheckStart();
}

/// <summary>Holds while a window is on top and the job whose key the argument "jobId" gives is unlocked.</summary>
public sealed partial class ViewCareerTutorialTrigger(IViewService views, IJobsService jobs) : ViewTutorialTrigger(views)
{
    private string _jobKey = "";

    public override void Initialize(TutorialTriggerPrototype prototype)
    {
        base.Initialize(prototype);
        _jobKey = prototype.Args?.GetValueOrDefault("jobId")?.ToString() ?? throw new ArgumentException("The argument 'jobId' is missing");
    }

    public bool IsJobReached => jobs.GetUnlockedJobs().Any(job => job.Key == _jobKey);

    public override bool CheckStart() => base.CheckStart() && IsJobReached;
}

/// <summary>The goals window, as far as <see cref="QuestWindowViewTabTrigger"/> needs it.</summary>
public interface IGoalsWindow
{
    QuestWindowView.Tab CurrentTab { get; }
}

/// <summary>Holds while the goals window is on top and shows a tab.</summary>
public sealed class QuestWindowViewTabTrigger(IViewService views) : ITutorialTrigger
{
    private QuestWindowView.Tab _tab;

    public void Initialize(TutorialTriggerPrototype prototype) => _tab = TableValue.Text(prototype.Value).ParseEnum<QuestWindowView.Tab>();

    public bool CheckStart() => views.TryGetView(ViewType.QuestWindowView, out var view, out var state)
        && state == ViewState.OnTop && view is IGoalsWindow goals && goals.CurrentTab == _tab;

    public Observable<Unit> Bind() => views.InnerStateChanged.AsUnitObservable();
}

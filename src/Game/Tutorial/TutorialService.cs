using System.Collections;
using Game.Tutorial.Triggers;

namespace Game.Tutorial;

/// <inheritdoc cref="ITutorialService"/>
public sealed partial class TutorialService(ResourceService resources, ITutorialStepFactory steps, ITutorialConditionFactory conditions)
    : ITutorialService, IService, IAutoPersistent, IGameDependency, IResetable
{
    /// <summary>The events that enable a feature for good. The others give something away, replace the goals or last a while.</summary>
    internal static readonly GameEventType[] UnlockEvents =
    [
        GameEventType.enableTutorialQuestView, GameEventType.enableMoneyTimeDetail, GameEventType.enableGoalKnowledgeAndLevel,
        GameEventType.enableStatDecline, GameEventType.enableLevelView, GameEventType.enableBoosterView,
    ];

    private readonly Dictionary<TutorialViewType, Func<ITutorialView>> _tutorialViews = [];
    private readonly List<TutorialState> _tutorials = [];
    private readonly CompositeDisposable _triggerSubscriptions = [];
    private readonly Subject<string> _started = new();
    private readonly Subject<string> _ended = new();
    private readonly Subject<Unit> _cancelled = new();
    private readonly Subject<string> _stepCompleted = new();
    [Persistent] private List<string> _tutorialsDone = [];
    private TutorialRun? _run;
    private DelayToken? _runToken;

    public int LoadOrder => 2;

    public bool TutorialIsRun => _run is not null;

    public string TutorialInProgress { get; private set; } = "";

    public bool TutorialIsOverlaying => _run?.View is not null;

    public bool BlocksClosing => _run?.View is { IsRunningClick: false };

    public Observable<string> TutorialRunSubject => _started;

    public Observable<string> TutorialEndSubject => _ended;

    public Observable<Unit> TutorialCancelSubject => _cancelled;

    public Observable<string> TutorialStepCompleted => _stepCompleted;

    [Inject] private IGameEventsService GameEvents { get; set; } = null!;
    [Inject] private IViewService Views { get; set; } = null!;
    [Inject] private IAnalyticService Analytics { get; set; } = null!;
    [Inject] private IJobsService Jobs { get; set; } = null!;

    /// <summary>Sets the function that creates the overlay of a type. It is called for every attempt at a step.</summary>
    public void RegisterView(TutorialViewType type, Func<ITutorialView> load) => _tutorialViews[type] = load;

    public bool IsFinished(string tutorialId) => _tutorialsDone.Contains(tutorialId);

    public void TryStartTutorial(string id)
    {
        if (TutorialIsRun || _tutorials.Find(tutorial => tutorial.Id == id) is not { } tutorial) return;
        var run = new TutorialRun(tutorial, LoadView, _stepCompleted.OnNext, () => End(id));
        _run = run;
        TutorialInProgress = id;
        _runToken = Views.AddHardDelayToken(new DelayToken("Tutorial Run"));
        _started.OnNext(id);
        Raise(GameEventType.saveTutorial);
        run.Start();
    }

    public void CancelTutorial()
    {
        StopRun();
        _cancelled.OnNext(Unit.Default);
        Raise(GameEventType.saveTutorial);
        Log.Info(nameof(CancelTutorial));
    }

    public Task OnSaveLoaded()
    {
        FillTutorials();
        BindTriggers();
        return Task.CompletedTask;
    }

    // The player takes the first job in the opening tutorial. A save with a job but without the finished opening was written during
    // the tutorial, for example by a purchase, or has lost _tutorialsDone. The tutorials that the player must have seen are marked as
    // finished, because a repeated one would wait forever for a purchase that was already made.
    public async Task OnGameLoaded()
    {
        if (IsFinished(RowIds.Tutorials.Opening) || Jobs.IsFirstJob()) return;

        var seen = _tutorials.Where(MustHaveBeenSeen).ToList();
        foreach (var tutorial in seen) _tutorialsDone.AddIfNew(tutorial.Id);

        // Waits for the services that restore their state in this loading stage, such as QuestService.
        await Wait.NextFrame;
        var events = seen.SelectMany(tutorial => tutorial.Prototype.Steps)
            .SelectMany(step => step.OnStartedEvent.Concat(step.OnCompletedEvent));
        foreach (var type in events.Intersect(UnlockEvents)) Raise(type);

        static bool MustHaveBeenSeen(TutorialState tutorial) => tutorial.Id == RowIds.Tutorials.Opening
            || tutorial.StartCondition.Any(trigger => trigger is ViewCareerTutorialTrigger { IsJobReached: true });
    }

    public Task Reset()
    {
        if (TutorialIsRun)
        {
            StopRun();
            _cancelled.OnNext(Unit.Default);
        }
        TutorialInProgress = "";
        Raise(GameEventType.enableTutorialSave);
        _triggerSubscriptions.Clear();
        _tutorialsDone = [];
        FillTutorials();
        Routine.Start(BindTriggersAfterReset());
        return Task.CompletedTask;
    }

    /// <summary>Adds a tutorial to those that can be started; a row that cannot be used is left out with an error.</summary>
    internal void Add(TutorialPrototype row)
    {
        try
        {
            _tutorials.Add(new(row, steps, conditions));
        }
        catch (Exception exception)
        {
            Log.Error($"tutorial.json, {row.ID}: left out until its steps and triggers are mended. {exception.Message}");
        }
    }

    private void FillTutorials()
    {
        AddUnfinished();
        GameEvents.Subscribe(GameEventType.logTutorialCompleted, Analytics.LogTutorialCompleted);
    }

    private void AddUnfinished()
    {
        _tutorials.Clear();
        foreach (var row in resources.TutorialPrototype.Data.Values.Where(row => !IsFinished(row.ID))) Add(row);
    }

    // Waits a frame until the other services are reset too: a tutorial may start at once, and that saves the game.
    private IEnumerator BindTriggersAfterReset()
    {
        yield return null;
        BindTriggers();
    }

    private void BindTriggers()
    {
        _triggerSubscriptions.Clear();
        foreach (var tutorial in _tutorials)
        {
            var signals = tutorial.StartCondition.Select(trigger => trigger.Bind()).Merge();
            _triggerSubscriptions.Add(signals.Where(_ => IsDue(tutorial)).Subscribe(_ => TryStartTutorial(tutorial.Id)));
        }
    }

    private bool IsDue(TutorialState tutorial) => !IsFinished(tutorial.Id) && tutorial.CheckToStart();

    private ITutorialView? LoadView(TutorialViewType type) => _tutorialViews.GetValueOrDefault(type)?.Invoke();

    private void End(string id)
    {
        _tutorialsDone.AddIfNew(id);
        StopRun();
        // Cleared before the event, because its subscribers may start the next tutorial.
        TutorialInProgress = "";
        _ended.OnNext(id);
        Raise(GameEventType.saveTutorial);
        Log.Info($"Tutorial end: {id}");
        if (_tutorials.Find(IsDue) is { } next) TryStartTutorial(next.Id);
    }

    private void StopRun()
    {
        _run?.Stop();
        _runToken?.Dispose();
        _run = null;
        _runToken = null;
    }

    private void Raise(GameEventType type) => GameEvents.Invoke(type, removeAfterInvoke: false);
}

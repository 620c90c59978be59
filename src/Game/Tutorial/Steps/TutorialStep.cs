using System.Collections;
using Game.Tutorial.Triggers;

namespace Game.Tutorial.Steps;

/// <summary>A step that only raises its events, and the base class of the other steps.</summary>
public partial class TutorialStep : ITutorialStep
{
    // The handlers of these events stay subscribed, because several tutorials raise them. All others are removed after one call.
    private static readonly GameEventType[] PersistentGameEvents =
    [
        GameEventType.disableTutorialSave, GameEventType.enableTutorialSave, GameEventType.saveTutorial,
        GameEventType.checkEnoughMoneyForBooster,
    ];

    private List<ITutorialTrigger> _startCondition = [];
    private bool _isEntered;

    public TutorialStepPrototype Prototype { get; private set; } = null!;

    public bool IsDone { get; private set; }

    public bool MissesTargets => _startCondition.Count > 0 && TriggersHold && !HasTargets;

    /// <summary>Whether the attempt that has just ended finished the step.</summary>
    protected virtual bool WasAccomplished => true;

    protected bool HasTargets => Prototype.TargetIds.Count == 0 || TutorialTarget.IsAnyActive(Prototype.TargetIds);

    private bool TriggersHold => _startCondition.TrueForAll(static trigger => trigger.CheckStart());

    [Inject] private IGameEventsService GameEvents { get; set; } = null!;
    [Inject] private IAnalyticService Analytics { get; set; } = null!;

    public void Initialize(TutorialStepPrototype prototype, ITutorialConditionFactory conditions)
    {
        Prototype = prototype;
        _startCondition = conditions.CreateAll(prototype.Triggers);
    }

    public bool CheckToStart() => TriggersHold && HasTargets;

    public void OnEnter()
    {
        Raise(Prototype.OnStartedEvent);
        _isEntered = true;
        IsDone = false;
    }

    public virtual IEnumerator OnExecute(ITutorialView? view)
    {
        yield break;
    }

    public void OnExit()
    {
        Analytics.LogTutorialStep(Prototype.Id);
        Raise(Prototype.OnCompletedEvent);
        _isEntered = false;
        IsDone = WasAccomplished;
    }

    public void Skip()
    {
        if (!_isEntered) Raise(Prototype.OnStartedEvent);
        Raise(Prototype.OnCompletedEvent);
    }

    private void Raise(List<GameEventType> events)
    {
        foreach (var type in events) GameEvents.Invoke(type, removeAfterInvoke: !PersistentGameEvents.Contains(type));
    }
}

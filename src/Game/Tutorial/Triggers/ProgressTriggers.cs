using Game.App.Examples;

namespace Game.Tutorial.Triggers;

/// <summary>Holds from a level on; signals only when a level is gained.</summary>
public sealed partial class LevelGainedTutorialTrigger(IPlayerService player) : ITutorialTrigger
{
    private int _targetLevel;

    public void Initialize(TutorialTriggerPrototype prototype) => _targetLevel = prototype.Value.ConvertTo().Int();

    public bool CheckStart() => player.Level.CurrentValue >= _targetLevel;

    public Observable<Unit> Bind() => player.LevelGained.AsUnitObservable();
}

/// <summary>Holds once another tutorial is finished.</summary>
public sealed class TutorialCompletedTrigger(ITutorialService tutorials) : ITutorialTrigger
{
    private string _targetId = "";

    public void Initialize(TutorialTriggerPrototype prototype) => _targetId = TableValue.Text(prototype.Value);

    public bool CheckStart() => tutorials.IsFinished(_targetId);

    public Observable<Unit> Bind() => tutorials.TutorialEndSubject.AsUnitObservable();
}

/// <summary>Holds while the score of the example service is above a number.</summary>
public sealed class PlayerScoreTutorialTrigger(IPlayerServiceExample player) : ITutorialTrigger
{
    private long _score;

    public void Initialize(TutorialTriggerPrototype prototype) =>
        _score = prototype.Value as long? ?? throw new ArgumentException($"The score '{prototype.Value}' is not a whole number");

    public bool CheckStart() => player.Score > _score;

    public Observable<Unit> Bind() => player.ScoreStream.AsUnitObservable();
}

/// <summary>Never holds. A tutorial with this trigger is only started by <see cref="ITutorialService.TryStartTutorial"/>.</summary>
public sealed class FirstLaunchTrigger : ITutorialTrigger
{
    public void Initialize(TutorialTriggerPrototype prototype) { }

    public bool CheckStart() => false;

    public Observable<Unit> Bind() => Observable.Never<Unit>();
}

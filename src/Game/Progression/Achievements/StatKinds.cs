namespace Game.Progression.Achievements;

/// <summary>An achievement for health or happiness. Its progress bar stays empty until it is completed.</summary>
public abstract class StatAchievement(CohortType type) : AchievementStateBase
{
    [Inject] private IPlayerService Player { get; set; } = null!;

    protected PlayerStat Stat => Player.GetStat(type)!;

    /// <summary>The stat's values once the character is created.</summary>
    protected Observable<double> Values => Stat.ReactiveProperty.Where(_ => Player.IsCharacterCreated);

    protected override double Fraction => IsCompleted ? 1 : 0;
}

/// <summary>
/// Completes when the stat sinks to one above the target, or above the minimum that premium items guarantee: whoever owns one could
/// otherwise never complete it.
/// </summary>
public abstract class SinkToXAchievement(CohortType type) : StatAchievement(type)
{
    public override void BindUpdate() => Follow(Values, value =>
    {
        SetProgress(value);
        if (value - Math.Max(Target, Stat.MinValue) <= 1) Complete();
    });
}

/// <summary>Low health.</summary>
public sealed class ReachXHealth() : SinkToXAchievement(CohortType.health);

/// <summary>Low happiness.</summary>
public sealed class ReachXHappiness() : SinkToXAchievement(CohortType.happiness);

/// <summary>Completes when the stat is full after it was less than 1 above its minimum, which is 0 without premium items.</summary>
public abstract class ReachMaxStatFromMinAchievement(CohortType type) : StatAchievement(type)
{
    private bool _wasAtMin;

    public override void BindUpdate() => Follow(Values, value =>
    {
        _wasAtMin |= value < Stat.MinValue + 1;
        if (_wasAtMin && Stat.IsMaxed) Complete();
    });

    public override void Reset()
    {
        _wasAtMin = false;
        base.Reset();
    }

    public override void Load(AchievementStateSave save)
    {
        base.Load(save);
        _wasAtMin = save is ReachMaxStatFromMinAchievementSave { WasAtMin: true };
    }

    protected override AchievementStateSave CreateSave() => new ReachMaxStatFromMinAchievementSave { WasAtMin = _wasAtMin };
}

/// <summary>From no health to all of it.</summary>
public sealed class ReachMaxHealthFromMin() : ReachMaxStatFromMinAchievement(CohortType.health);

/// <summary>From no happiness to all of it.</summary>
public sealed class ReachMaxHappinessFromMin() : ReachMaxStatFromMinAchievement(CohortType.happiness);

/// <summary>Completes when the stat stays full for more minutes than the target. Every start of the game begins a new stretch.</summary>
public abstract class KeepMaxStatAchievement(ITimeSkipService timeSkips, CohortType type) : StatAchievement(type)
{
    private double _secondsAtMax;

    protected override double Fraction => Progress / Target;

    public override void BindUpdate()
    {
        _secondsAtMax = 0;
        Follow(LifeCycle.SecondTick, _ =>
        {
            SetStretch(Stat.IsMaxed ? _secondsAtMax + 1 : 0);
            if (Progress > Target) Complete();
        });
        Follow(timeSkips.OfflineSkipped, away => AddAbsence(away[Stat.CohortType].WasAtFullSeconds));
    }

    protected override AchievementStateSave CreateSave() => new();

    private void AddAbsence(double secondsAtMax)
    {
        if (secondsAtMax / 60 >= Target) Complete();
        else if (Stat.IsMaxed) SetStretch(_secondsAtMax + secondsAtMax);
    }

    private void SetStretch(double seconds)
    {
        _secondsAtMax = seconds;
        SetProgress(seconds / 60);
    }
}

/// <summary>Minutes in perfect health.</summary>
public sealed class KeepMaxHealthForXMins(ITimeSkipService timeSkips) : KeepMaxStatAchievement(timeSkips, CohortType.health);

/// <summary>Minutes in perfect happiness.</summary>
public sealed class KeepMaxHappinessForXMins(ITimeSkipService timeSkips) : KeepMaxStatAchievement(timeSkips, CohortType.happiness);

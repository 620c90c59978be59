namespace Game.Monetization.CrossPromotion;

/// <summary>Decides when an offer is shown, a reward is due or a target is reached.</summary>
public abstract class ConditionBase
{
    public abstract void Init(object? value);

    public abstract bool CheckCondition();
}

/// <summary>A condition whose value is a whole number.</summary>
public abstract class NumberCondition : ConditionBase
{
    public int Target { get; private set; }

    public override void Init(object? value) => Target = value.ConvertTo().Int();
}

public sealed class WorkLevelCondition(IJobsService jobs) : ConditionBase
{
    private string _jobId = "";

    public override void Init(object? value) => _jobId = $"{value}";

    public override bool CheckCondition() => jobs.IsJobUnlocked(_jobId);
}

public sealed class NewWorkCondition(IJobsService jobs) : ConditionBase
{
    public override void Init(object? value)
    {
    }

    public override bool CheckCondition() => jobs.JobOpenedAfterLevelUp;
}

public sealed class TimeFromActivateCondition(ILifeCycleService lifeCycle, ICrossPromoService crossPromo) : NumberCondition
{
    public double TimePassed => (lifeCycle.GameDateTime - crossPromo.Supplier.ActivateDateTime).TotalSeconds;

    public override bool CheckCondition() => TimePassed > Target;
}

public sealed class LevelMoreOrEqualCondition(IPlayerService player) : NumberCondition
{
    public override bool CheckCondition() => player.Level.CurrentValue >= Target;
}

public sealed class SessionMoreOrEqualCondition(ILifeCycleService lifeCycle) : NumberCondition
{
    public override bool CheckCondition() => lifeCycle.SessionCount >= Target;
}

public sealed class AdsWatchedMoreOrEqualCondition(IAdService ads) : NumberCondition
{
    public override bool CheckCondition() => ads.AdsWatchedTotal >= Target;
}

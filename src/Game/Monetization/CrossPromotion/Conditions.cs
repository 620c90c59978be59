namespace Game.Monetization.CrossPromotion;

/// <summary>Decides when an offer is shown, a reward is due or a target is reached.</summary>
public abstract partial class ConditionBase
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

/// <summary>Holds once the job of that id is unlocked.</summary>
public sealed class WorkLevelCondition(IJobsService jobs) : ConditionBase
{
    private string _jobId = "";

    public override void Init(object? value) => _jobId = TableValue.Text(value);

    public override bool CheckCondition() => jobs.IsJobUnlocked(_jobId);
}

/// <summary>Holds when a job was taken since the last new level.</summary>
public sealed class NewWorkCondition(IJobsService jobs) : ConditionBase
{
    public override void Init(object? value) { }

    public override bool CheckCondition() => jobs.JobOpenedAfterLevelUp;
}

/// <summary>Holds some seconds after an offer was accepted.</summary>
public sealed partial class TimeFromActivateCondition(ILifeCycleService lifeCycle, ICrossPromoService crossPromo) : NumberCondition
{
    public double TimePassed => (lifeCycle.GameDateTime - crossPromo.Supplier.ActivateDateTime).TotalSeconds;

    public override bool CheckCondition() => TimePassed > Target;
}

/// <summary>Holds from a level on.</summary>
public sealed class LevelMoreOrEqualCondition(IPlayerService player) : NumberCondition
{
    public override bool CheckCondition() => player.Level.CurrentValue >= Target;
}

/// <summary>Holds from a number of sessions on.</summary>
public sealed class SessionMoreOrEqualCondition(ILifeCycleService lifeCycle) : NumberCondition
{
    public override bool CheckCondition() => lifeCycle.SessionCount >= Target;
}

/// <summary>Holds from a number of watched videos on.</summary>
public sealed class AdsWatchedMoreOrEqualCondition(IAdService ads) : NumberCondition
{
    public override bool CheckCondition() => ads.AdsWatchedTotal >= Target;
}

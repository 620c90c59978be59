namespace Game.Progression.TutorialQuests;

/// <summary>Earn an amount of money.</summary>
public sealed class MoneyQuest(IMoneyService money) : TutorialQuest
{
    protected override Observable<double> Amounts => money.Money.Added;
}

/// <summary>Earn an amount of cryptals.</summary>
public sealed class CryptalsQuest(IMoneyService money) : TutorialQuest
{
    protected override Observable<double> Amounts => money.PremiumMoney.Added;
}

/// <summary>Gain an amount of knowledge.</summary>
public sealed class KnowledgeQuest(IPlayerService player) : TutorialQuest
{
    protected override Observable<double> Amounts => player.OnKnowledgeAdded;
}

/// <summary>Take a number of health boosters.</summary>
public sealed class BuyHealthBoosterQuest(IBoosterService boosters, StatBoosterShop shop) : TutorialQuest
{
    public override bool IsPossible => shop.CountOpen(BoosterType.Health) >= Goal;

    protected override Observable<double> Amounts => boosters.CountAdded(BoosterType.Health);
}

/// <summary>Take a number of happiness boosters.</summary>
public sealed class BuyHappinessBoosterQuest(IBoosterService boosters, StatBoosterShop shop) : TutorialQuest
{
    public override bool IsPossible => shop.CountOpen(BoosterType.Happiness) >= Goal;

    protected override Observable<double> Amounts => boosters.CountAdded(BoosterType.Happiness);
}

/// <summary>Take a number of new jobs.</summary>
public sealed class GetNewJobQuest(IJobsService jobs) : TutorialQuest
{
    public override int AlreadyOwned => jobs.GetUnlockedJobs().Count;

    public override bool IsPossible => jobs.CanTakeNextJob;

    protected override Observable<double> Amounts => jobs.JobOpened.Counted();
}

namespace Game.Progression.Achievements;

/// <summary>Completes when a value reaches the target.</summary>
/// <param name="values">Called when the achievement is bound, because loading replaces the observed objects.</param>
public abstract class ReachXAchievement(Func<Observable<double>> values) : AchievementStateBase
{
    public override void BindUpdate() => Follow(values(), Reach);
}

/// <summary>An income per hour.</summary>
public sealed class GetMoneyTimeX(IMoneyGeneratorService income) : ReachXAchievement(() => income.IncomePerHour);

/// <summary>Money earned in the whole career.</summary>
public sealed class ReachTotalMoneyX(IMoneyService money) : ReachXAchievement(() => money.Money.LifeTime);

/// <summary>Money held at once.</summary>
public sealed class ReachBalanceX(IMoneyService money) : ReachXAchievement(() => money.Money.Current);

/// <summary>Respect.</summary>
public sealed class ReachXRespect(IPlayerService player) : ReachXAchievement(() => player.Respect);

/// <summary>Knowledge.</summary>
public sealed class ReachXKnowledge(IPlayerService player) : ReachXAchievement(() => player.Knowledge);

namespace Game.Progression.Achievements;

/// <summary>Completes when a value is as high as the target. The value is asked for at binding, after loading has replaced it.</summary>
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

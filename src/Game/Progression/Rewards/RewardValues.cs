namespace Game.Progression.Rewards;

/// <summary>The value of a <see cref="MoneyBoosterReward"/>: which booster multiplies the income by how much, for how long.</summary>
public sealed record MultData(string ID, int Minutes, double Mult);

/// <summary>The value of a payback: the stake and the factor by which it returns.</summary>
public sealed record PersistentRewardData(double InvestedAmount, double RewardCoefficient);

/// <summary>The value of a <see cref="SpreadedRewardBase"/>. Share and spread are in per cent.</summary>
public sealed record SpreadData(double BalancePercent, double Spread, double Minimum);

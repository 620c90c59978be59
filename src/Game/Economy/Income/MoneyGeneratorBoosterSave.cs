namespace Game.Economy.Income;

/// <summary>A snapshot of the boosters that act on income and stats, for simulating time without play.</summary>
public sealed class MoneyGeneratorBoosterSave
{
    public List<BoosterData> HealthBooster { get; init; } = [];
    public List<BoosterData> HappinessBooster { get; init; } = [];
    public List<BoosterData> HealthDeclineMultBooster { get; init; } = [];
    public List<BoosterData> HappinessDeclineMultBooster { get; init; } = [];
    public List<BoosterData> MoneyIncomeBooster { get; init; } = [];

    public double HealthDeclineAt(long time, double baseRate) => DeclineAt(time, baseRate, HealthDeclineMultBooster, HealthBooster);

    public double HappinessDeclineAt(long time, double baseRate) =>
        DeclineAt(time, baseRate, HappinessDeclineMultBooster, HappinessBooster);

    public double IncomeMultiplierAt(long time)
    {
        var product = 1.0;
        foreach (var booster in MoneyIncomeBooster)
        {
            if (booster.ExpirationTime > time) product *= booster.Value;
        }

        return product;
    }

    /// <summary>When the last timed booster that acts on a stat runs out; 0 without one.</summary>
    public long LastExpiration()
    {
        BoosterData[] onStats = [.. HealthBooster, .. HappinessBooster, .. HealthDeclineMultBooster, .. HappinessDeclineMultBooster];
        return onStats.Where(booster => booster.HasExpiration).Select(booster => booster.ExpirationTime).DefaultIfEmpty().Max();
    }

    // Unlike in live play, several decline multipliers add up here.
    private static double DeclineAt(long time, double baseRate, List<BoosterData> multipliers, List<BoosterData> gains)
    {
        var multiplier = SumAt(time, multipliers);
        return (multiplier > 0 ? multiplier : 1) * baseRate - SumAt(time, gains);
    }

    private static double SumAt(long time, List<BoosterData> boosters)
    {
        var sum = 0.0;
        foreach (var booster in boosters)
        {
            if (booster.ExpirationTime > time) sum += booster.Value;
        }

        return sum;
    }
}

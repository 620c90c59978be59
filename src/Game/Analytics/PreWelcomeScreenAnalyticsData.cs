/*
 * Carries one snapshot of balances, level, job and boosters as init-only values, and computes
 * nothing itself.
 */
namespace Game.Analytics;

/// <summary>The player's balances after a time skip or an absence.</summary>
public sealed record PreWelcomeScreenAnalyticsData
{
    public double Money { get; init; }
    public double Cryptals { get; init; }
    public double Knowledge { get; init; }
    public double Respect { get; init; }
    public double HealthPercent { get; init; }
    public double HappinessPercent { get; init; }
    public int Level { get; init; }
    public string CurrentJob { get; init; } = "";
    public RespectBoosterPrototype? AttireBooster { get; init; }
    public RespectBoosterPrototype? RideBooster { get; init; }
    public RespectBoosterPrototype? EstateBooster { get; init; }
    public bool WelcomeBackShown { get; init; }
    /// <summary>
    /// Empty rather than null by default, so that it can be enumerated without a check. Record
    /// equality uses the list's own Equals, so two arrays with equal items still differ.
    /// </summary>
    public IReadOnlyList<string> PremiumBoosters { get; init; } = [];
    public int AdChargesLeft { get; init; }
}

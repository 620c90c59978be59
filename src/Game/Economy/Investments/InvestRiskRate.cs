namespace Game.Economy.Investments;

/// <summary>How brave a stake is.</summary>
public enum InvestRiskRate
{
    Low = 0,
    Mid = 1,
    High = 2,
    None = 3,
}

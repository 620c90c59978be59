namespace Game.Economy.Investments;

/// <summary>The risk of an investment.</summary>
public enum InvestRiskRate
{
    Low = 0,
    Mid = 1,
    High = 2,
    None = 3,
}

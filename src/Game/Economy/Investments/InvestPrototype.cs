namespace Game.Economy.Investments;

/// <summary>A row of the table "invests": an investment and its terms at each risk.</summary>
public sealed record InvestPrototype : IId
{
    public string ID { get; init; } = null!;

    /// <summary>The class derived from <see cref="InvestState"/>, which decides what is staked.</summary>
    public string InvestType { get; init; } = "";

    public int CharacterLevel { get; init; }
    public List<Invest> Invests { get; init; } = [];
    public string Name { get; init; } = "";

    /// <summary>The key of its picture.</summary>
    public string? Key { get; init; }
}

/// <summary>The terms of an investment at one risk.</summary>
public sealed record Invest
{
    public InvestRiskRate RiskRate { get; init; }

    /// <summary>The share of the balance that is staked.</summary>
    public double Fraction { get; init; }

    public List<InvestCostPrototype> InvestCostPrototypes { get; init; } = [];
    public double SuccessChance { get; init; }
    public double TimeSeconds { get; init; }
    public double RewardMultiplier { get; init; }

    public InvestCostPrototype InvestCostPrototype => InvestCostPrototypes[0];
}

/// <summary>What a stake is paid in: the class derived from <see cref="InvestCost"/>, and the price of one staked unit.</summary>
public sealed record InvestCostPrototype
{
    public string Type { get; init; } = "";
    public double Value { get; init; }
}

namespace Game.Economy.Investments;

/// <summary>There is a venture of every kind, each with sound terms at all three risks.</summary>
internal sealed class InvestsCheck : DataCheck
{
    private static readonly InvestRiskRate[] Risks = [InvestRiskRate.Low, InvestRiskRate.Mid, InvestRiskRate.High];

    public override void Run(ResourceService tables, DataReport report)
    {
        var ventures = tables.InvestPrototype;
        foreach (var kind in DiFactory<InvestState>.GetAll().Keys)
            report.Row(ventures.FileName, kind).Require(ventures.Data.Values.Any(row => row.InvestType == kind), "add a row of this kind");

        foreach (var (venture, check) in report.Rows(ventures))
        {
            check.Kind<InvestState>(venture.InvestType);
            check.Text(venture.Name);
            check.Picture(venture.Key);
            check.Require(venture.Invests.Select(terms => terms.RiskRate).SequenceEqual(Risks), "write terms for Low, Mid and High");
            foreach (var terms in venture.Invests)
            {
                check.Require(terms is { Fraction: > 0 and <= 1, SuccessChance: > 0 and <= 1, RewardMultiplier: > 1 },
                    $"{terms.RiskRate}: keep Fraction and SuccessChance within 0 to 1, and RewardMultiplier above 1");
                check.Kind<InvestCost>(terms.InvestCostPrototypes.FirstOrDefault()?.Type);
            }
        }
    }
}

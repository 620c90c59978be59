namespace Game.Economy.Boosters;

/// <summary>Every booster of the shop can be unlocked, paid for and felt.</summary>
internal sealed class BoostersCheck : DataCheck
{
    public override void Run(ResourceService tables, DataReport report)
    {
        foreach (var (booster, check) in report.Rows(tables.BoosterPrototype))
        {
            check.Require(booster.Type is BoosterType.Health or BoosterType.Happiness, "the shop sells only Health and Happiness");
            check.Require(booster is { Value: > 0, Cost: > 0, TimeCycles: > 0 }, "set Value, Cost and TimeCycles above 0");
            check.Id(tables.JobsPrototype, booster.JobRequired);
            check.Text(booster.Name);
            check.Text($"{booster.ID}.desc");
        }
    }
}

namespace Game.Economy.Premium;

/// <summary>Every premium thing can be shown and pays something, and the tutorial's cat is among them.</summary>
internal sealed class PremiumBoostersCheck : DataCheck
{
    public override void Run(ResourceService tables, DataReport report)
    {
        var things = tables.PremiumBoosterPrototype;
        report.Row(things.FileName, "the tutorial's cat").Id(things, PremiumBoosterPrototype.CryptoCatId);
        foreach (var (thing, check) in report.Rows(things))
        {
            check.Require(thing is { Cost: > 0, Rewards.Count: > 0 }, "give it a price and a reward");
            thing.Rewards.ForEach(reward => check.Kind<IReward>(reward.Type));
            check.Text(thing.Name);
            check.Text(thing.Desc);
            check.Picture(thing.Key);
        }
    }
}

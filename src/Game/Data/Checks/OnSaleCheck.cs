namespace Game.Data.Checks;

/// <summary>Whatever is sold has an effect that its buyer can see.</summary>
internal sealed class OnSaleCheck : DataCheck
{
    private const double SmallestChange = 0.05;

    public override void Run(ResourceService tables, DataReport report)
    {
        foreach (var (item, check) in report.Rows(tables.RespectBoostersPrototype))
            check.Require(item.RBCost == 0 || item.RespectAdded > 0, "it costs money and brings nothing; set RespectAdded above 0");

        var things = tables.PremiumBoosterPrototype;
        foreach (var (thing, check) in report.Rows(things)) CheckEffects(thing.Rewards, check, tables);
        foreach (var (pack, check) in report.Rows(tables.IapProductPrototype)) CheckEffects(pack.Rewards, check, tables);
        foreach (var (pack, check) in report.Rows(tables.CoinProductPrototype)) CheckEffects(pack.Rewards, check, tables);
        foreach (var (offer, check) in report.Rows(tables.IAPOfferPrototype)) CheckEffects(offer.Rewards, check, tables);

        // While the player is away, the factors of several such things are added up, so a second one would do harm.
        foreach (var kind in (string[])[nameof(HealthDeclineRateReward), nameof(HappinessDeclineRateReward)])
        {
            report.Row(things.FileName, kind).Require(
                things.Data.Values.Count(thing => thing.Rewards.Exists(reward => reward.Type == kind)) <= 1, "let only one thing pay it");
        }
    }

    private static void CheckEffects(IEnumerable<RewardPrototype> rewards, RowCheck check, ResourceService tables)
    {
        foreach (var reward in rewards)
        {
            if (TableValue.IsNumber(reward.Value, out var value))
                check.Require(IsFelt(reward.Type, value, tables), $"nobody notices {reward.Type} {value}; give it more effect");
        }
    }

    private static bool IsFelt(string reward, double value, ResourceService tables) => reward switch
    {
        nameof(MinPotHealthReward) => LeavesWorstBand(CohortType.health, value, tables),
        nameof(MinPotHappinessReward) => LeavesWorstBand(CohortType.happiness, value, tables),
        nameof(HealthDeclineRateReward) or nameof(HappinessDeclineRateReward)
            or nameof(AttireCostReward) or nameof(RideCostReward) or nameof(RealEstateCostReward) => value <= 1 - SmallestChange,
        nameof(MoneyTimeReward) or nameof(RespectAddedReward)
            or nameof(PremiumPassiveIncomeCapModifierReward) => value >= 1 + SmallestChange,
        _ => value > 0,
    };

    private static bool LeavesWorstBand(CohortType stat, double percent, ResourceService tables) =>
        percent / 100 > tables.CohortPrototype.Data.Values.Where(band => band.Type == stat).Min(band => band.To);
}

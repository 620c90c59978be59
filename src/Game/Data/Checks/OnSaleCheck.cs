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
            if (!TableValue.IsNumber(reward.Value, out var value)) continue;
            var problem = reward.Type switch
            {
                nameof(MinPotHealthReward) => WorstBand(CohortType.health) is var end && value < end * 100 ? Unfelt(end) : null,
                nameof(MinPotHappinessReward) => WorstBand(CohortType.happiness) is var end && value < end * 100 ? Unfelt(end) : null,
                nameof(HealthDeclineRateReward) or nameof(HappinessDeclineRateReward)
                    or nameof(AttireCostReward) or nameof(RideCostReward) or nameof(RealEstateCostReward) =>
                    value > 1 - SmallestChange ? $"nobody notices a factor of {value}; lower it" : null,
                nameof(MoneyTimeReward) or nameof(RespectAddedReward) or nameof(PremiumPassiveIncomeCapModifierReward) =>
                    value < 1 + SmallestChange ? $"nobody notices a factor of {value}; raise it" : null,
                _ => value <= 0 ? "it is paid for and gives nothing; set its value above 0" : null,
            };
            check.Require(problem is null, $"{reward.Type}: {problem}");
        }

        float WorstBand(CohortType stat) => tables.CohortPrototype.Data.Values.Where(band => band.Type == stat).Select(band => band.To).Min();

        static string Unfelt(float end) => $"a minimum below {end * 100:0.#}% stays in the worst band; raise it";
    }
}

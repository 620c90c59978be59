namespace Game.Monetization.CrossPromotion;

/// <summary>Every offer of another game can fill its window and pay its rewards.</summary>
internal sealed class CrossPromoCheck : DataCheck
{
    public override void Run(ResourceService tables, DataReport report)
    {
        var key = Const.Settings.CrossPromo.SupplierPrototypes;
        var rewardIds = new HashSet<string>();
        foreach (var offer in tables.Get(key))
        {
            var check = report.Row(tables.GeneralSettingsPrototype.FileName, $"{key.ValueKey}, {offer.Id}");
            check.Text(offer.AchieveTitleId);
            check.Text(offer.AchieveTargetId);
            check.Id(tables.CrossPromoSprites, offer.Id);
            check.Require(offer.HasWebLink, "its SupplierUrl would not be opened; use an http or https link");
            check.Require(offer.Rewards.Count >= 2, "its window shows two rewards; give it one for installing and one for the target");
            foreach (var condition in offer.Conditions) check.Kind<ConditionBase>(condition.Type);
            foreach (var reward in offer.Rewards)
            {
                check.Require(rewardIds.Add(reward.Id), $"another reward has the id '{reward.Id}'; give it its own");
                check.Kind<IReward>(reward.Reward?.Type);
                check.Kind<ConditionBase>(reward.Condition?.Type);
            }
        }
    }
}

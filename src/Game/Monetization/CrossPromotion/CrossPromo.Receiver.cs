namespace Game.Monetization.CrossPromotion;

public static partial class CrossPromo
{
    /// <summary>The side that was opened by another game's link. It reports its target; the other game pays.</summary>
    public static partial class Receiver
    {
        /// <summary>The state of the link's target.</summary>
        public enum Status { None, Pending, RewardAvailable, RewardReceived }

        /// <summary>A link that this game honours, from the setting "crosspromo.receiver".</summary>
        public sealed partial record Prototype
        {
            public string Id { get; init; } = "";
            public List<ConditionPrototypeBase> Conditions { get; init; } = [];
            public List<RewardPrototype> Rewards { get; init; } = [];
        }

        /// <summary>The state of the link that opened the game; without a prototype if there is none.</summary>
        public sealed partial class DynamicData(Prototype? prototype = null)
        {
            public Prototype? Prototype { get; } = prototype;
            public IReadOnlyList<ConditionBase> Conditions { get; } =
                [.. prototype?.Conditions.Select(condition => condition.Create()) ?? []];
            public IReadOnlyList<IReward> Rewards { get; } = [.. prototype?.Rewards.Select(CreateReward) ?? []];
            public string? DeepLinkId => Prototype?.Id;
            public Status Status { get; set; }
            public bool AnalyticSent { get; set; }

            public void TrySendAnalytics(IAnalyticService analytics)
            {
                if (AnalyticSent || string.IsNullOrEmpty(DeepLinkId)) return;
                analytics.OnCrossPromoDeeplinkInstall(DeepLinkId, CrossPromoDeeplinkManager.DeeplinkType.ToString());
                AnalyticSent = true;
            }
        }
    }
}

using System.ComponentModel;
using System.Diagnostics.CodeAnalysis;

namespace Game.Monetization.CrossPromotion;

public static partial class CrossPromo
{
    /// <summary>The side that offers other games and pays for trying them.</summary>
    public static partial class Supplier
    {
        /// <summary>The state of an offer.</summary>
        public enum Status { None, Available, RewardPending, Completed }

        /// <summary>The offer of another game, from the setting "crosspromo.supplier".</summary>
        public sealed partial record Prototype
        {
            public string Id { get; init; } = "";
            public List<ConditionPrototypeBase> Conditions { get; init; } = [];

            /// <summary>The window shows the first as the reward for installing, the second as the one for the target.</summary>
            public List<SuplierReward> Rewards { get; init; } = [];

            /// <summary>The lowest is tried first.</summary>
            public int Priority { get; init; }

            public int RewardDelayTimer { get; init; }
            public string GameName { get; init; } = "";
            public string SupplierUrl { get; init; } = "";
            public string AnimationId { get; init; } = "";

            [DisplayName("Title")]
            public string AchieveTitleId { get; init; } = "";

            [DisplayName("Target Id")]
            public string AchieveTargetId { get; init; } = "";

            public bool HasWebLink => new WebLink(SupplierUrl).CanOpen;
        }

        /// <summary>One reward of an offer. Its id is unique over all offers.</summary>
        public sealed record SuplierReward(
            string Id, RewardPrototype Reward, ConditionPrototypeBase Condition, SuplierReward.Type RewardType)
        {
            public enum Type { Install, ReachGoal }
        }

        /// <summary>A reward of an offer, ready to be paid once its condition holds.</summary>
        public sealed partial class DynamicReward(SuplierReward prototype, IEnumerable<string> takenIds)
        {
            public string Id => prototype.Id;
            public SuplierReward.Type RewardType => prototype.RewardType;
            public IReward Reward { get; } = CreateReward(prototype.Reward);
            public ConditionBase Condition { get; } = prototype.Condition.Create();
            public bool Taken { get; set; } = takenIds.Contains(prototype.Id);
        }

        /// <summary>One offer with its state.</summary>
        public sealed partial class DynamicInfo(Prototype prototype, IEnumerable<string> takenIds)
        {
            public Prototype Prototype { get; } = prototype;
            public IReadOnlyList<ConditionBase> Conditions { get; } = [.. prototype.Conditions.Select(condition => condition.Create())];
            public IReadOnlyList<DynamicReward> Rewards { get; } =
                [.. prototype.Rewards.Select(reward => new DynamicReward(reward, takenIds))];
            public Status Status { get; set; }
        }

        /// <summary>All offers, and the one that is being shown or paid.</summary>
        public sealed partial class DynamicData
        {
            public List<DynamicInfo> Infos { get; } = [];
            public DynamicInfo? ActiveSupplier { get; private set; }

            /// <summary>When the player last accepted an offer, in game time.</summary>
            public DateTime ActivateDateTime { get; set; }

            [MemberNotNullWhen(true, nameof(ActiveSupplier))]
            public bool IsReadyToShow => ActiveSupplier is { Status: Status.Available };

            /// <summary>An offer with a condition or reward that cannot be built is logged and left out.</summary>
            public void Initialize(IEnumerable<Prototype> prototypes, List<string> takenRewardIds, List<string> completedGames)
            {
                Infos.Clear();
                ActiveSupplier = null;
                foreach (var prototype in prototypes.Where(prototype => !completedGames.Contains(prototype.GameName)))
                    Log.Guard(() => Infos.Add(new DynamicInfo(prototype, takenRewardIds)), $"crosspromo.supplier, {prototype.Id}");
            }

            public void UpdateAvailable(List<string> completedGames, List<string> displayedGames)
            {
                if (ActiveSupplier is null && Infos.Count > 0) ChooseAvailable(completedGames.Concat(displayedGames));
            }

            private void ChooseAvailable(IEnumerable<string> seen)
            {
                var chosen = Infos.Where(info => info.Status == Status.None && !seen.Contains(info.Prototype.GameName))
                    .OrderBy(info => info.Prototype.Priority)
                    .FirstOrDefault(info => info.Conditions.All(condition => condition.CheckCondition()));
                if (chosen is not null) MakeAvailable(chosen);
            }

            public void MakeAvailable(DynamicInfo info)
            {
                ActiveSupplier = info;
                info.Status = Status.Available;
            }

            /// <summary>Accepts the active offer and gives the link to open.</summary>
            public string OnActivate(DateTime now)
            {
                var offer = ActiveSupplier ?? throw new InvalidOperationException("There is no offer to accept.");
                offer.Status = Status.RewardPending;
                ActivateDateTime = now;
                return offer.Prototype.SupplierUrl;
            }

            public bool TryGetReward([NotNullWhen(true)] out DynamicReward? reward)
            {
                reward = ActiveSupplier is { Status: Status.RewardPending }
                    ? ActiveSupplier.Rewards.FirstOrDefault(reward => !reward.Taken && reward.Condition.CheckCondition())
                    : null;
                return reward is not null;
            }

            public void Complete()
            {
                ActiveSupplier?.Status = Status.Completed;
                ActiveSupplier = null;
            }
        }
    }
}

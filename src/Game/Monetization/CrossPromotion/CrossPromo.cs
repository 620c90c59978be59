namespace Game.Monetization.CrossPromotion;

/// <summary>
/// The data of cross-promotion. As a supplier, this game advertises another one; as a receiver, it was opened by a link in another game.
/// </summary>
public static partial class CrossPromo
{
    /// <summary>A condition in the settings: its class name, and the value for <see cref="ConditionBase.Init"/>.</summary>
    public sealed partial record ConditionPrototypeBase(string Type, object? Value)
    {
        public ConditionBase Create()
        {
            var condition = DiFactory<ConditionBase>.Create(Type) ?? throw new FormatException($"'{Type}' is no kind of condition");
            condition.Init(Value);
            return condition;
        }
    }

    /// <summary>The offers and the links that the settings list.</summary>
    public sealed partial record StaticData(List<Supplier.Prototype> Suppliers, List<Receiver.Prototype> Receivers);

    /// <summary>The streams of the receiving side.</summary>
    public sealed class EventsData
    {
        public Subject<Receiver.DynamicData> ReceiverRewardTaken { get; } = new();
        public Subject<Receiver.DynamicData> ReceiverAvailable { get; } = new();
    }

    /// <summary>What the save keeps of both sides.</summary>
    public sealed record PersistentData
    {
        /// <summary>The offer that was accepted and still has rewards to pay.</summary>
        public string? LastSupplierId { get; init; }

        public List<string>? SupplierCompletedId { get; init; }
        public List<string>? SupplierCompletedRewardId { get; init; } = [];
        public List<string>? DisplayedCrossPromoGames { get; init; }
        public List<string>? CompletedCrossPromoGames { get; init; }
        public Receiver.Status ReceiverStatus { get; init; } = Receiver.Status.Pending;
        public string? ReceiverDeepLink { get; init; }
        public bool ReceiverAnalyticSent { get; init; }
        public DateTime CrossPromoOpenedTime { get; init; }
    }

    private static IReward CreateReward(RewardPrototype prototype)
    {
        var reward = DiFactory<IReward>.Create(prototype.Type) ?? throw new FormatException($"'{prototype.Type}' is no kind of reward");
        reward.Initialize(prototype.Value);
        return reward;
    }
}

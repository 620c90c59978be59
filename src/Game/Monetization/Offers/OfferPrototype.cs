namespace Modules.Offers;

/// <summary>A row of the table "offer": a reward for a video, available a few times a day.</summary>
public sealed partial record OfferPrototype : IId
{
    public string ID { get; init; } = null!;
    public string Name { get; init; } = "";

    /// <summary>The class of its state: "SpreadOffer" or "MultOffer".</summary>
    public string OfferType { get; init; } = "";

    public float Weight { get; init; }
    public string RewardType { get; init; } = "";
    public int DailyAmount { get; init; }

    /// <summary>The reward's value; for a "MultOffer" an object with "Mult" and "Minutes".</summary>
    public object? OfferReward { get; init; }
}

namespace Game.Monetization.Products;

/// <summary>A product of the store. The rows of "iap" are packs of cryptals.</summary>
public partial record IAPProductPrototype : IId
{
    public string ID { get; init; } = null!;
    public string Name { get; init; } = "";
    public string Description { get; init; } = "";
    public string Ios_id { get; init; } = "";
    public string Android_id { get; init; } = "";

    /// <summary>The key of its picture.</summary>
    public string Key { get; init; } = "";

    public IReadOnlyList<RewardPrototype> Rewards { get; init; } = [];
    public bool ActiveInShop { get; init; }

    /// <summary>The shop hides it once it is owned.</summary>
    public bool Permanent { get; init; }

    public bool Marker { get; init; }
    public bool isSubscription { get; init; }

    public string StoreId => Android_id;

    /// <summary>What a pack holds: the value of its first reward, or 0 when that is no number.</summary>
    public double Amount => Rewards is [var first, ..] && TableValue.IsNumber(first.Value, out var amount) ? amount : 0;
}

/// <summary>A row of the table "iapCoins": a pack of money.</summary>
public sealed record IAPCoinPrototype : IAPProductPrototype;

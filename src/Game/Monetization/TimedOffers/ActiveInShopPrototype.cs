namespace Oxa.IsActiveInShop;

/// <summary>A row of the table "active_in_shop" read as a rule: what puts the offer on sale, and for how long.</summary>
public sealed partial record ActiveInShopPrototype : IId
{
    public string ID { get; init; } = null!;

    /// <summary>The class of its state: "TimedProductState" or "PermanentProductState".</summary>
    public string Type { get; init; } = "";

    /// <summary>The class of its trigger: "AlwaysActive" or "LevelTrigger".</summary>
    public string TriggerType { get; init; } = "";

    public object? TriggerValue { get; init; }

    /// <summary>The minutes for which a timed offer is on sale; 0 or less means permanently.</summary>
    public int Value { get; init; }
}

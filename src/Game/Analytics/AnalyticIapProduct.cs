namespace Game.Analytics;

/// <summary>A completed purchase, with the data that analytics needs.</summary>
public sealed record AnalyticIapProduct(string ProductId, string TransactionId, string IsoCurrencyCode, decimal Price)
{
    public EventParameters ToDictionary() => EventParameters.Of(
        ("id", ProductId), ("price", Price), ("currency", IsoCurrencyCode),
        ("transactionId", TransactionId), ("appVer", CurrentBundleVersion.App));
}

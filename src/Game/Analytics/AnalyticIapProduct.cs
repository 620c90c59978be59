namespace Game.Analytics;

/// <summary>One completed purchase, as analytics sees it.</summary>
public sealed record AnalyticIapProduct(string ProductId, string TransactionId, string IsoCurrencyCode, decimal Price)
{
    public EventParameters ToDictionary() => EventParameters.Of(
        ("id", ProductId), ("price", Price), ("currency", IsoCurrencyCode),
        ("transactionId", TransactionId), ("appVer", CurrentBundleVersion.App));
}

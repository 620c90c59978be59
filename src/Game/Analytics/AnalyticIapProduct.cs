namespace Game.Analytics;

/// <summary>One completed purchase, as analytics sees it.</summary>
public sealed record AnalyticIapProduct(string ProductId, string TransactionId, string IsoCurrencyCode, decimal Price);

namespace Game.Analytics.Sinks;

/// <summary>
/// Sends events to the service for analytics and crash reports, with all parameters as strings. Events are queued until it is ready.
/// </summary>
public sealed partial class SkylineAnalyticsImplementation(ISkylineSdk sdk, Singleton_Skyline skyline) : IAnalyticImplementation
{
    private readonly Queue<(string Name, EventParameters Parameters)> _cachedEvents = [];

    public void SimpleEvent(string eventName, EventParameters parameters)
    {
        _cachedEvents.Enqueue((eventName, parameters));
        while (skyline.IsInitialized && _cachedEvents.TryDequeue(out var cached))
            Log.Guard(() => sdk.LogEvent(cached.Name, AsTexts(cached.Parameters)));
    }

    public void LogInAppPurchase(AnalyticIapProduct product, EventParameters parameters) => sdk.LogEvent("purchase", EventParameters.Of(
        ("ProductId", product.ProductId),
        ("transaction_id", product.TransactionId),
        ("currency", product.IsoCurrencyCode),
        ("price", (double)product.Price)));

    private static EventParameters AsTexts(EventParameters parameters)
    {
        var texts = new EventParameters();
        foreach (var (key, value) in parameters)
        {
            if (value is null) Log.Error($"Param {key} is NULL");
            else texts[key] = FormattableString.Invariant($"{value}");
        }

        return texts;
    }
}

/// <summary>Checks at start-up whether the service for analytics and crash reports is available.</summary>
public sealed partial class Singleton_Skyline(ISkylineSdk sdk) : IInitializable, IService
{
    public bool IsInitialized { get; private set; }

    public void Initialize() => sdk.CheckDependencies(obstacle =>
    {
        _status = obstacle ?? "Available";
        IsInitialized = obstacle is null;
        if (!IsInitialized) Log.Error($"Could not resolve all Skyline dependencies: {obstacle}");
    });
}

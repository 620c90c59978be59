/*
 * Caches events until the network's SDK is initialized, then sends them in the order in which they
 * came.
 */
namespace Game.Analytics.Sinks;

/// <summary>Sends events to the social network, and queues them until that is initialized.</summary>
public sealed class FriendnetAnalyticImplementation(IFriendnetSdk sdk) : IFriendnetStandartAnalyticImplementation
{
    private readonly Queue<(string Name, EventParameters Parameters)> _cachedEvents = [];
    private bool _started;

    public void Initialize()
    {
        if (_started) return;
        _started = true;
        sdk.Initialize(SendCached);
    }

    public void SimpleEvent(string eventName, EventParameters parameters)
    {
        // Queued even when the SDK is ready, so that a new event cannot overtake cached ones.
        _cachedEvents.Enqueue((eventName, parameters));
        if (sdk.IsInitialized) SendCached();
    }

    public void LogInAppPurchase(AnalyticIapProduct product, EventParameters parameters)
    {
        // A purchase is not cached: before the SDK is initialized, it is only logged as an error.
        if (sdk.IsInitialized)
            sdk.LogPurchase((float)product.Price, product.IsoCurrencyCode, EventParameters.Of(("productId", product.ProductId)));
        else Log.Error("Friendnet was not initialized when Logging INAP purchase");
    }

    /// <summary>
    /// An event is dequeued before it is sent, so one that throws is dropped and the rest still
    /// follow.
    /// </summary>
    private void SendCached()
    {
        while (_cachedEvents.TryDequeue(out var cached)) Log.Guard(() => sdk.LogAppEvent(cached.Name, 0, cached.Parameters));
    }
}

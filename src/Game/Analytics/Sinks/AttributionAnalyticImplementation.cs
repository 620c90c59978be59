/*
 * Passes all events through one queue, so that they reach the service in the order in which they
 * were logged. AttributionSetup sets IsInitialized once the service is started; until then Send
 * only adds to the queue. The next Send after that empties it.
 */
namespace Game.Analytics.Sinks;

/// <summary>Sends events to the attribution service, and queues them until that has been started.</summary>
public sealed partial class AttributionAnalyticImplementation(IAttributionSdk sdk) : ITrackableAnalyticImplementation
{
    private static readonly string RevenueToken = EventKeyTokens.TokenFor("revenue");

    private readonly Queue<AttributionEvent> _eventsToSend = [];

    public bool IsInitialized { get; set; }

    /// <summary>
    /// Invariant formatting writes 1.5 with a point in every culture, and null as an empty text.
    /// </summary>
    public void SimpleEvent(string eventName, EventParameters parameters) => Send(new AttributionEvent(eventName)
    {
        CallbackParameters = parameters.ToDictionary(entry => entry.Key, entry => FormattableString.Invariant($"{entry.Value}")),
    });

    public void LogInAppPurchase(AnalyticIapProduct product, EventParameters parameters) => Send(new AttributionEvent(RevenueToken)
    {
        Revenue = (float)product.Price,
        Currency = product.IsoCurrencyCode,
        TransactionId = product.TransactionId,
        PartnerParameters = new Dictionary<string, string> { ["productId"] = product.ProductId },
    });

    /// <summary>
    /// An event leaves the queue before it is tracked, so one that throws is not tried again.
    /// </summary>
    private void Send(AttributionEvent attributionEvent)
    {
        _eventsToSend.Enqueue(attributionEvent);
        while (IsInitialized && _eventsToSend.TryDequeue(out var pending)) Log.Guard(() => sdk.Track(pending));
    }
}

/*
 * Starts the service with callbacks that are posted to the game's world instead of running where
 * the service calls them, then lets the sink send.
 */
namespace Game.Analytics.Sinks;

/// <summary>Starts the attribution service and forwards the deep links and campaigns that it reports.</summary>
public sealed class AttributionSetup(IAttributionSdk sdk, AttributionAnalyticImplementation sink, IAnalyticService analytics)
{
    public void Install()
    {
        // Read before the start, so both callbacks are posted to this world, whichever is current
        // when the service calls them.
        var world = World.Current;
        sdk.Start(
            link => world.Post(() => CrossPromoDeeplinkManager.OnDeferredDeeplinkCallback(link)),
            attribution => world.Post(() => OnAttributionChanged(attribution)));
        // Only after Start has returned: if it throws, the sink goes on queueing.
        sink.IsInitialized = true;
    }

    private void OnAttributionChanged(Attribution attribution)
    {
        CustomDebug.Log(DebugLogType.Attribution, "Attribution delegate changed, logging lpayer passport");
        CustomDebug.Log(DebugLogType.Attribution,
            $"Attribution: ad id: {attribution.Adid}\ncampaign: {CrossPromoDeeplinkManager.ForLog(attribution.Campaign)}\n"
            + $"network: {attribution.Network}");
        CrossPromoDeeplinkManager.ReAttributionCallback(attribution);
        analytics.LogTrafficSourceChanged(attribution);
    }
}

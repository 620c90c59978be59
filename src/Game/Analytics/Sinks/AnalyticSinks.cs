/*
 * Hands each event to the enabled sinks in the order in which they were added. Initialize fills
 * the list from the configuration, so an event sent earlier reaches only sinks that were passed to
 * Add before it. The private Send picks the name under which a sink gets the event.
 */
using Game.Analytics.Sender;

namespace Game.Analytics.Sinks;

/// <summary>Sends events to all sinks that are enabled in <see cref="BootstrapConfig"/>. An exception in a sink is only logged.</summary>
public sealed class AnalyticSinks(
    BootstrapConfig config,
    Lazy<QuorvaneAnalyticImplementation> sender,
    Lazy<AttributionAnalyticImplementation> attribution,
    Lazy<SkylineAnalyticsImplementation> skyline,
    Lazy<FriendnetAnalyticImplementation> friendnet) : IInitializable
{
    private readonly List<IAnalyticImplementation> _sinks = [];

    public IReadOnlyList<IAnalyticImplementation> All => _sinks;

    public void Initialize()
    {
        // Value is read only for an enabled sink, so the others are not created here.
        if (config.QuorvaneAnalytic) Add(sender.Value);
        if (config.AttributionAnalytic) Add(attribution.Value);
        if (config.SkylineAnalytics) Add(skyline.Value);
        if (config.FriendnetAnalytic) Add(friendnet.Value);
        if (_sinks.Count == 0) Log.Info("Analytics are switched off, so no event is sent.");
    }

    public void Add(IAnalyticImplementation sink)
    {
        // Added before it is initialized, so a sink whose Initialize throws still gets events.
        _sinks.Add(sink);
        Log.Guard(sink.Initialize);
    }

    public void Send(EventKeyTokens token, EventParameters parameters)
    {
        foreach (var sink in _sinks) Log.Guard(() => Send(sink, token, parameters));
    }

    public void SendPurchase(AnalyticIapProduct product, EventParameters parameters)
    {
        // Each sink gets a copy, so one that changes the parameters does not affect the next.
        foreach (var sink in _sinks) Log.Guard(() => sink.LogInAppPurchase(product, parameters.Copy()));
    }

    private static void Send(IAnalyticImplementation sink, EventKeyTokens token, EventParameters parameters)
    {
        // This does not end the method: FriendnetAnalyticImplementation then gets the event under
        // KEY as well.
        if (sink is IFriendnetStandartAnalyticImplementation && token.SN != "") sink.SimpleEvent(token.SN, parameters.Copy());

        if (sink is not ITrackableAnalyticImplementation) sink.SimpleEvent(token.KEY, parameters.Copy());
        else if (token.Attribution_TOKEN == "") Log.Info($"Event {token.KEY} has not trackName");
        else sink.SimpleEvent(token.Attribution_TOKEN, parameters.Copy());
    }
}

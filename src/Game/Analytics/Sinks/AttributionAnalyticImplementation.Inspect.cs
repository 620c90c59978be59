/*
 * Shows whether the sink is initialized and the tokens of the events still queued, without
 * removing any.
 */
namespace Game.Analytics.Sinks;

public sealed partial class AttributionAnalyticImplementation : IDUVO
{
    void IDUVO.Inspect()
    {
        $"Initialized: {IsInitialized}".DuvoLabel().Nl();
        $"Events is stack: {_eventsToSend.Count}".DuvoLabel().Nl();
        foreach (var pending in _eventsToSend) pending.Token.DuvoLabel().Nl();
    }
}

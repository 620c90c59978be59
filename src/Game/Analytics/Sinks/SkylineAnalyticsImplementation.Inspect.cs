/*
 * Lists the events still queued; only SimpleEvent drains them, so some can remain after
 * initialization.
 */
namespace Game.Analytics.Sinks;

public sealed partial class SkylineAnalyticsImplementation : IDUVO
{
    void IDUVO.Inspect()
    {
        $"Initialized: {skyline.IsInitialized}".DuvoLabel().Nl();
        $"Cached Events: {_cachedEvents.Count}".DuvoLabel().Nl();
        foreach (var (name, _) in _cachedEvents) name.DuvoLabel().Nl();
    }
}

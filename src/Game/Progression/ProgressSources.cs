namespace Game.Progression;

/// <summary>The subscriptions of a running quest or achievement.</summary>
public sealed class ProgressSources
{
    private CompositeDisposable _subscriptions = [];

    public void Follow<T>(Observable<T> source, Action<T> handler)
    {
        // A reactive property calls the handler inside Subscribe, and the handler may call Stop, which replaces _subscriptions. Adding
        // to the old, disposed collection then disposes the new subscription too.
        var subscriptions = _subscriptions;
        subscriptions.Add(source.Subscribe(handler));
    }

    public void Stop()
    {
        _subscriptions.Dispose();
        _subscriptions = [];
    }
}

/// <summary>Turns streams of events into streams of progress.</summary>
public static class ProgressStreams
{
    /// <summary>A 1 for every event.</summary>
    public static Observable<double> Counted<T>(this Observable<T> events) => events.Select(static _ => 1d);

    /// <summary>A 1 for every booster of the type that is added, whatever gave it.</summary>
    public static Observable<double> CountAdded(this IBoosterService boosters, BoosterType type) =>
        boosters.OnBoosterAdded.Where(added => added.Type == type).Counted();
}

namespace Game.Progression;

/// <summary>The streams that a running quest or achievement follows.</summary>
public sealed class ProgressSources
{
    private CompositeDisposable _subscriptions = [];

    public void Follow<T>(Observable<T> source, Action<T> handler)
    {
        // A reactive value can end its follower inside Subscribe; the set that was stopped then also ends this subscription.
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

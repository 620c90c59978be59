namespace Game.Analytics.Sinks;

/// <summary>A sink: a destination for events. It gets its own copy of the parameters.</summary>
public interface IAnalyticImplementation
{
    void Initialize() { }

    void SimpleEvent(string eventName, EventParameters parameters);

    void LogInAppPurchase(AnalyticIapProduct product, EventParameters parameters);
}

/// <summary>A sink that identifies events by their attribution tokens instead of their keys.</summary>
public interface ITrackableAnalyticImplementation : IAnalyticImplementation;

/// <summary>A sink that also gets the social network's standard event, if an event has one.</summary>
public interface IFriendnetStandartAnalyticImplementation : IAnalyticImplementation;

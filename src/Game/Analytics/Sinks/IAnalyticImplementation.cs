namespace Game.Analytics.Sinks;

/// <summary>A place that events go to. The parameters it is given are its own copy.</summary>
public interface IAnalyticImplementation
{
    void Initialize() { }

    void SimpleEvent(string eventName, EventParameters parameters);

    void LogInAppPurchase(AnalyticIapProduct product, EventParameters parameters);
}

/// <summary>A sink that knows events by their attribution tokens, not by their keys.</summary>
public interface ITrackableAnalyticImplementation : IAnalyticImplementation;

/// <summary>A sink that also wants the social network's standard event, where a key has one.</summary>
public interface IFriendnetStandartAnalyticImplementation : IAnalyticImplementation;

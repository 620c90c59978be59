namespace Game.Analytics.Sinks;

/// <summary>An event for the attribution service; only a purchase has revenue.</summary>
public sealed record AttributionEvent(string Token)
{
    public IReadOnlyDictionary<string, string>? CallbackParameters { get; init; }
    public IReadOnlyDictionary<string, string>? PartnerParameters { get; init; }
    public double? Revenue { get; init; }
    public string? Currency { get; init; }
    public string? TransactionId { get; init; }
}

/// <summary>What the game needs of a service that knows where players come from.</summary>
public interface IAttributionSdk
{
    /// <summary>The callbacks may come on any thread.</summary>
    void Start(Action<string> onDeferredDeeplink, Action<Attribution> onAttributionChanged);

    void Track(AttributionEvent attributionEvent);
}

/// <summary>What the game needs of a service for analytics and crash reports.</summary>
public interface ISkylineSdk
{
    /// <summary>Answers null when the service can be used, or else what stands in its way.</summary>
    void CheckDependencies(Action<string?> onChecked);

    void LogEvent(string name, EventParameters parameters);

    void RecordNonFatal(string message);
}

/// <summary>What the game needs of a social network's app events.</summary>
public interface IFriendnetSdk
{
    bool IsInitialized { get; }

    void Initialize(Action onInitialized);

    void LogAppEvent(string name, float valueToSum, EventParameters parameters);

    void LogPurchase(float price, string currency, EventParameters parameters);
}

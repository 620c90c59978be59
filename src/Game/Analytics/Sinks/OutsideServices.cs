namespace Game.Analytics.Sinks;

/// <summary>An event for the attribution service. Only purchases have revenue.</summary>
public sealed record AttributionEvent(string Token)
{
    public IReadOnlyDictionary<string, string>? CallbackParameters { get; init; }
    public IReadOnlyDictionary<string, string>? PartnerParameters { get; init; }
    public double? Revenue { get; init; }
    public string? Currency { get; init; }
    public string? TransactionId { get; init; }
}

/// <summary>A service that reports which campaign or link brought the player to the game.</summary>
public interface IAttributionSdk
{
    /// <summary>The callbacks may be called on any thread.</summary>
    void Start(Action<string> onDeferredDeeplink, Action<Attribution> onAttributionChanged);

    void Track(AttributionEvent attributionEvent);
}

/// <summary>A service for analytics and crash reports.</summary>
public interface ISkylineSdk
{
    /// <summary>Calls <paramref name="onChecked"/> with null if the service is available, otherwise with the reason.</summary>
    void CheckDependencies(Action<string?> onChecked);

    void LogEvent(string name, EventParameters parameters);

    void RecordNonFatal(string message);
}

/// <summary>The app events of a social network.</summary>
public interface IFriendnetSdk
{
    bool IsInitialized { get; }

    void Initialize(Action onInitialized);

    void LogAppEvent(string name, float valueToSum, EventParameters parameters);

    void LogPurchase(float price, string currency, EventParameters parameters);
}

using Newtonsoft.Json;

namespace Game.Analytics.Sinks;

/// <summary>Replaces an external service: writes events to a file in the folder "Analytics", one per line, and sends nothing.</summary>
public abstract class LocalEventFile(string name, bool switchedOn)
{
    private const long MaxBytes = 4 << 20;

    private static readonly JsonSerializerSettings Json = new() { NullValueHandling = NullValueHandling.Ignore };

    public string FilePath => Path.Combine(Device.DataFolder, "Analytics", $"{name}.jsonl");

    protected void Write(object entry)
    {
        if (!switchedOn) return;
        var file = new FileInfo(FilePath);
        file.Directory!.Create();
        if (file.Exists && file.Length > MaxBytes) file.MoveTo($"{FilePath}.old", overwrite: true);
        File.AppendAllLines(FilePath, [JsonConvert.SerializeObject(new { Time = Clock.Now, Event = entry }, Json)]);
    }
}

/// <summary>Writes the events for the attribution service to a file.</summary>
public sealed class LocalAttribution(BootstrapConfig config) : LocalEventFile("attribution", config.AttributionAnalytic), IAttributionSdk
{
    // The callbacks are never called, because without a real service there are no deep links or campaigns to report.
    public void Start(Action<string> onDeferredDeeplink, Action<Attribution> onAttributionChanged) => Write(new { Name = "started" });

    public void Track(AttributionEvent attributionEvent) => Write(attributionEvent);
}

/// <summary>Writes the events for the analytics and crash report service to a file.</summary>
public sealed class LocalSkyline(BootstrapConfig config) : LocalEventFile("skyline", config.SkylineAnalytics), ISkylineSdk
{
    public void CheckDependencies(Action<string?> onChecked) => onChecked(null);

    public void LogEvent(string name, EventParameters parameters) => Write(new { Name = name, Parameters = parameters });

    public void RecordNonFatal(string message) => Log.Guard(() => Write(new { Name = "non_fatal", Message = message }));
}

/// <summary>Writes the events for the social network to a file.</summary>
public sealed class LocalFriendnet(BootstrapConfig config) : LocalEventFile("friendnet", config.FriendnetAnalytic), IFriendnetSdk
{
    public bool IsInitialized { get; private set; }

    public void Initialize(Action onInitialized)
    {
        IsInitialized = true;
        onInitialized();
    }

    public void LogAppEvent(string name, float valueToSum, EventParameters parameters) =>
        Write(new { Name = name, ValueToSum = valueToSum, Parameters = parameters });

    public void LogPurchase(float price, string currency, EventParameters parameters) =>
        Write(new { Name = "purchase", Price = price, Currency = currency, Parameters = parameters });
}

using Game.Analytics.Sinks;

namespace Game.Analytics;

/// <summary>Counts every event, adds the common parameters and hands it to the sinks that are switched on.</summary>
/// <remarks>
/// The counters are saved, outlive a game reset and decide rules such as the first launch, so this runs without sinks too.
/// </remarks>
public sealed partial class AnalyticService(AnalyticSinks sinks) : IAnalyticService, IAutoPersistent
{
    private readonly Subject<EventInspector> _sent = new();

    [Persistent] private Dictionary<string, int> _eventsCount = [];
    [Persistent] private string _jobId = "";

    /// <summary>The sessions counted on this device, apart from the save.</summary>
    public static long EngineSessionCount => DeviceSessions.Count;

    public string JobId { get => _jobId; set => _jobId = value; }

    public bool IsFirstLaunch => IsFirst(AnalyticKeys.AppLounch);

    /// <summary>Every event as the sinks get it, for developers.</summary>
    public Observable<EventInspector> Sent => _sent;

    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;

    public int CountOf(string counter) => _eventsCount.GetValueOrDefault(counter);

    private static string GetSaveKeyFor(TimeSkipType skipType) => $"{AnalyticKeys.TimeTravel.KEY}_{skipType}";

    private bool IsFirst(EventKeyTokens token) => CountOf(token.KEY) == 0;

    private void Send(EventKeyTokens token, params ReadOnlySpan<(string, object?)> parameters) =>
        CountAndSend(token.KEY, token, EventParameters.Of(parameters));

    private void Send(EventKeyTokens token, EventParameters parameters) => CountAndSend(token.KEY, token, parameters);

    private void CountAndSend(string counter, EventKeyTokens token, EventParameters parameters)
    {
        _eventsCount[counter] = CountOf(counter) + 1;
        var complete = WithCommonParameters(parameters);
        _sent.OnNext(new EventInspector(token.KEY, complete));
        sinks.Send(token, complete);
    }

    private EventParameters WithCommonParameters(EventParameters parameters) => parameters.With(
        ("sessionNumber", LifeCycle.SessionCount),
        ("balanceVer", Const.PlayerPrefs.BalanceName.GetValue()),
        ("deviceOS", "other"),
        ("RVTimeTravelActivated", CountOf(GetSaveKeyFor(TimeSkipType.Ad))),
        ("CryptallsTimeTravelActivated", CountOf(GetSaveKeyFor(TimeSkipType.Cryptal))),
        ("countryCode", TelephonyPlugin.GetCountryCode()),
        ("JobId", _jobId));

    /// <summary>One event that was sent.</summary>
    public sealed record EventInspector(string NameForInspector, EventParameters Parameters);
}

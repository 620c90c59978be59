using Game.Analytics.Sinks;

namespace Game.Analytics;

/// <summary>Counts every event, adds the common parameters and sends it to the enabled sinks.</summary>
/// <remarks>
/// Events are counted even if no sink is enabled, because rules such as <see cref="IsFirstLaunch"/> depend on the counters. The
/// counters are saved and survive a reset of the game.
/// </remarks>
public sealed partial class AnalyticService(AnalyticSinks sinks) : IAnalyticService, IAutoPersistent
{
    private readonly Subject<EventInspector> _sent = new();

    [Persistent] private Dictionary<string, int> _eventsCount = [];
    [Persistent] private string _jobId = "";

    /// <summary>The number of sessions on this device, independent of the save.</summary>
    public static long EngineSessionCount => DeviceSessions.Count;

    public string JobId { get => _jobId; set => _jobId = value; }

    public bool IsFirstLaunch => IsFirst(AnalyticKeys.AppLounch);

    /// <summary>Emits every event with its complete parameters, for debugging and tests.</summary>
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
        var sent = new EventInspector(token.KEY, complete);
        if (TwDebug.IsDevelopmentBuild) Remember(sent);
        _sent.OnNext(sent);
        sinks.Send(token, complete);
    }

    private EventParameters WithCommonParameters(EventParameters parameters)
    {
        var common = EventParameters.Of(
            ("sessionNumber", LifeCycle.SessionCount),
            ("balanceVer", Const.PlayerPrefs.BalanceName.GetValue()),
            ("deviceOS", "other"),
            ("RVTimeTravelActivated", CountOf(GetSaveKeyFor(TimeSkipType.Ad))),
            ("CryptallsTimeTravelActivated", CountOf(GetSaveKeyFor(TimeSkipType.Cryptal))),
            ("countryCode", TelephonyPlugin.GetCountryCode()),
            ("JobId", _jobId));
        var complete = parameters.Copy();
        foreach (var (key, value) in common)
        {
            if (TwDebug.IsDevelopmentBuild && parameters.TryGetValue(key, out var own) && !Equals(own, value))
                Log.Warning($"Parameters already contain key {key}, replacing with new value");
            complete[key] = value;
        }

        return complete;
    }

    /// <summary>One event that was sent.</summary>
    public sealed partial record EventInspector(string NameForInspector, EventParameters Parameters);
}

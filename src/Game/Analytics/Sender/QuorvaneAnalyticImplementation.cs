/*
 * Keeps events in a list until the event server has accepted them. Each new event calls
 * CheckEvents, which starts SendAll unless that loop is already running; the loop takes batches
 * from the front until the list is empty. A batch is removed only after a success, so a failed one
 * is sent again with the same identifiers. Initialize loads the events of the previous run, and
 * the list is saved when the game loses the focus or quits.
 */
using System.Net.Http.Headers;
using Game.Analytics.Sinks;
using Newtonsoft.Json;

namespace Game.Analytics.Sender;

/// <summary>How a request to the event server ended.</summary>
public enum RequestResult { Success, ConnectionError, ProtocolError }

/// <summary>Queues events and sends them to the event server in batches. Unsent events are kept in a file until the next start.</summary>
public sealed partial class QuorvaneAnalyticImplementation(BootstrapConfig config, ILifeCycleService lifeCycle)
    : IAnalyticImplementation
{
    public const int MAX_EVENTS = 1000;
    public const float TimeOutSeconds = 30;
    public const float RetrySeconds = 5;

    private const float PollSeconds = 0.1f;
    private const string PurchaseEvent = "InAppPurchaseCompleted";

    private readonly ISaveProvider _saveProvider = new BinarySaveProvider();
    private List<QuorvaneAnalyticData> _events = [];
    /// <summary>
    /// Keeps a second loop from starting, which would send the same batch and then remove events
    /// that were never sent.
    /// </summary>
    private bool _checkInProcess;

    public int PendingCount => _events.Count;
    /// <summary>
    /// Success, the enum's zero value, until the first request ends.
    /// </summary>
    public RequestResult LatestResult { get; private set; }

    /// <summary>How often the queue became too long and was cleared since the start.</summary>
    public int EventsForcedClear { get; private set; }

    private static string SavePath => Path.Combine(Device.DataFolder, "quorvane_analytic");

    public void Initialize()
    {
        // A failed load gives an empty list. The list is replaced, so events added before this
        // call would be lost.
        _events = Log.Guard(() => _saveProvider.Load<List<QuorvaneAnalyticData>>(SavePath), otherwise: null, SavePath) ?? [];
        lifeCycle.ApplicationQuitStream.Subscribe(_ => Save());
        lifeCycle.ApplicationFocusStream.Subscribe(hasFocus =>
        {
            if (hasFocus) CheckEvents();
            else Save();
        });
        CheckEvents();
    }

    public void SimpleEvent(string eventName, EventParameters parameters) => SimpleEventWithCallback(eventName, parameters, null);

    /// <summary>The callback is called with true when the event has been delivered.</summary>
    public void SimpleEventWithCallback(string eventName, EventParameters parameters, Action<bool>? callback)
    {
        _events.Add(QuorvaneAnalyticData.Now(eventName, parameters) with { Callback = callback });
        CheckEvents();
    }

    /// <summary>
    /// Differs from LogPurchase only in the added appVer; both send the same event name.
    /// </summary>
    public void LogInAppPurchase(AnalyticIapProduct product, EventParameters parameters) =>
        SimpleEvent(
            PurchaseEvent,
            WithPrice(parameters, product).With(("appVer", CurrentBundleVersion.App), ("transactionId", product.TransactionId)));

    public void LogPurchase(AnalyticIapProduct product, EventParameters parameters) =>
        SimpleEvent(PurchaseEvent, WithPrice(parameters, product).With(("transactionId", product.TransactionId)));

    public void LogTotalAdCount(string contentType, EventParameters parameters) =>
        SimpleEvent("AdRewardedCount", parameters.With(("placement", contentType)));

    private static EventParameters WithPrice(EventParameters parameters, AnalyticIapProduct product) =>
        parameters.With(("id", product.ProductId), ("price", product.Price), ("currency", product.IsoCurrencyCode));

    private void Save() => Log.Guard(() => _saveProvider.Save(SavePath, _events));

    private void CheckEvents()
    {
        if (!_checkInProcess) SendAll().Forget();
    }

    private async Task SendAll()
    {
        _checkInProcess = true;
        try
        {
            while (_events.Count > 0) await SendBatch();
        }
        finally
        {
            // Reset even after an exception, or no later event could start the loop.
            _checkInProcess = false;
        }
    }

    private async Task SendBatch()
    {
        // A copy, because events can be added during the wait. They go to the end, so the first
        // batch.Count entries are still this batch when it is removed.
        var batch = _events.Take(config.EventServer.Chunk).ToList();
        LatestResult = await Send(batch);
        if (LatestResult == RequestResult.Success)
        {
            _events.RemoveRange(0, batch.Count);
            foreach (var delivered in batch) Log.Guard(() => delivered.Callback?.Invoke(true));
        }

        await Wait.RealSeconds(LatestResult == RequestResult.Success ? PollSeconds : RetrySeconds);
        // Checked after a delivered batch was removed: with a Chunk of 1000, a success leaves 500
        // of 1500 events and these stay, while after a failure all 1500 are cleared. The callbacks
        // of cleared events are not called.
        if (_events.Count <= MAX_EVENTS) return;
        Log.Error($"{nameof(QuorvaneAnalyticImplementation)}: Events Count {_events.Count}.Clearing");
        _events.Clear();
        EventsForcedClear++;
    }

    private async Task<RequestResult> Send(List<QuorvaneAnalyticData> batch)
    {
        if (config.EventServer.Url is not { } url)
        {
            TwLog.ChillLogger.LogErrorOnce("Events are not sent: give the event server an https or loopback address", nameof(SendBatch));
            // Counts as a failure, so the events stay queued and are tried again after
            // RetrySeconds.
            return RequestResult.ConnectionError;
        }

        var reply = await WebCall.Send(() => RequestFor(batch, url), maxLength: 0, TimeOutSeconds);
        if (reply.Failure is null) return RequestResult.Success;

        TwLog.ChillLogger.LogWarningOnce($"Events are kept until the event server takes them: {reply.Failure}", reply.Failure);
        // With neither a status nor a refusal, no answer came, so it is a connection error; a
        // failure with status 500, for example, gives ProtocolError. Both keep the batch.
        return reply is { Status: null, IsRefused: false } ? RequestResult.ConnectionError : RequestResult.ProtocolError;
    }

    private HttpRequestMessage RequestFor(List<QuorvaneAnalyticData> batch, Uri url) => new(HttpMethod.Post, url)
    {
        Headers = { Authorization = new AuthenticationHeaderValue("Basic", config.EventServer.Auth) },
        Content = new StringContent(JsonConvert.SerializeObject(batch), new MediaTypeHeaderValue("application/json")),
    };
}

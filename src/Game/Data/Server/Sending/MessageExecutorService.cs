/*
 * Sends commands to a server and reports how they ended. PushMessage records a command and starts
 * Send, which runs the attempts, applies the result and completes the operation, even when an
 * attempt throws. SendOnce makes one attempt, ServerResponseValidator judges the reply, and a
 * usable body goes to Parse. The collections have no locks, so the code that touches them belongs
 * on the main thread; only the parsing of long bodies moves to a worker.
 */
using System.Diagnostics;
using System.Globalization;
using Game.Data.Server.Connection;

namespace Game.Data.Server.Sending;

/// <summary>Sends each command until it gets a final response, at most <see cref="MaxTriesCount"/> times, and ends its operation.</summary>
public sealed partial class MessageExecutorService : IMessageExecutorService, IInitializable
{
    public const int MaxTriesCount = 5;
    public const int RequestTimeout = 10;
    public const int BigMessageLength = 30000;

    private const int MaxReplyBytes = 32 * 1024 * 1024;
    private const int MaxStoredMessages = 100;
    private const double PauseSeconds = 0.5;
    private const double ConnectionWaitSeconds = 1;

    /// <summary>
    /// Commands are equal by class, so Contains tells whether one of the same class is being sent.
    /// </summary>
    private readonly List<IMessage> _inFlight = [];
    private readonly Queue<IMessage> _sent = [];
    private MessageRequestFabric _requests = new(ServerSetting.Default);

    public Dictionary<string, MessageStatisticData> Statistic { get; } = [];

    /// <summary>The latest commands, oldest first.</summary>
    public IReadOnlyCollection<IMessage> Sent => _sent;

    /// <summary>
    /// Returns after the timeout even without a connection, so the caller must not take one for
    /// granted.
    /// </summary>
    public static async Task WaitConnection(double timeoutSeconds)
    {
        // CheckConnection sets the state that the device reports before it returns, so the loop
        // below may not wait at all.
        if (!InternetReachabilityService.IsReachable) InternetReachabilityService.CheckConnection();
        var timeout = Wait.RealSeconds(timeoutSeconds);
        while (!InternetReachabilityService.IsReachable && !timeout.IsDone) await Wait.NextFrame;
    }

    public void Initialize() => MessageExecutorUtils.Initialize(this);

    public void PushMessage<TResponse>(MessageCommand<TResponse> command, ServerSetting? serverSetting) where TResponse : class, IResponse
    {
        // Later commands use this too. Those already being sent keep the server they started with,
        // for their retries as well.
        if (serverSetting is not null) _requests = new MessageRequestFabric(serverSetting);
        if (_sent.Count == MaxStoredMessages) _sent.Dequeue();
        _sent.Enqueue(command);
        Send(command, _requests).Forget();
    }

    public string GetServiceInfo() =>
        string.Concat(Statistic.Select(path => $"{path.Key} Max: {path.Value.Max} ms. Average: {path.Value.Average} ms.\n"));

    /// <summary>Waits until no command of the same class is being sent.</summary>
    public async Task WaitWhileDuplicateExecution(IMessage command)
    {
        // A command that is itself being sent would wait for its own end, so call this before
        // pushing it.
        Log.Info("WaitWhileDuplicateExecution: " + command.GetType().FullName);
        while (_inFlight.Contains(command)) await Wait.RealSeconds(0.1);
    }

    private async Task Send<TResponse>(MessageCommand<TResponse> command, MessageRequestFabric requests) where TResponse : class, IResponse
    {
        _inFlight.Add(command);
        command.MessageLog = new MessageLog();
        try
        {
            command.ResponseResultType = await SendWithRetries(command, requests);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, command);
            // The steps below still run after an exception, so callers that wait for the operation
            // are released.
            command.ResponseResultType = MessageResponseResultType.ClientSideProcessingError;
        }
        MessageResultOperationFabric.ApplyResult(command);
        command.OnComplete();
        // This may take out an equal command instead, but the number left for the class is still
        // right.
        _inFlight.Remove(command);
    }

    private async Task<MessageResponseResultType> SendWithRetries<TResponse>(
        MessageCommand<TResponse> command,
        MessageRequestFabric requests) where TResponse : class, IResponse
    {
        var code = MessageResponseResultType.None;
        // If all five attempts run to the 10 s timeout and are retried, the command takes about
        // 52.5 s, including a 0.5 s pause after each.
        for (var tries = 0; tries < MaxTriesCount; tries++)
        {
            var reply = await SendOnce(command, requests);
            code = ServerResponseValidator.CheckResponse(reply, command.MessageLog);
            if (reply.Failure is not null && (ServerResponseValidator.IsFinal(code) || tries == MaxTriesCount - 1))
                CustomDebug.LogWarning(DebugLogType.ServerMessage, $"{command.Path}: {reply.Failure}");

            if (ServerResponseValidator.IsParsed(code))
            {
                // A readable body does not turn an error status into a success.
                var parsed = await Parse(reply.Text, command);
                // The parser's code wins only when it reports a problem, and a body that was
                // parsed is not requested again.
                return parsed == MessageResponseResultType.Success ? code : parsed;
            }

            if (ServerResponseValidator.IsFinal(code)) break;

            await Wait.RealSeconds(PauseSeconds);
            if (code == MessageResponseResultType.NoInternet) await WaitConnection(ConnectionWaitSeconds);
        }
        return code;
    }

    private async Task<WebReply> SendOnce<TResponse>(MessageCommand<TResponse> command, MessageRequestFabric requests)
        where TResponse : class, IResponse
    {
        // Built anew for each attempt, because an HttpRequestMessage can be sent only once.
        // RequestData must be set by the time the duration is stored below.
        var request = requests.GetPlexoWebRequest(command);
        var watch = Stopwatch.StartNew();
        var reply = await WebCall.Send(() => request, MaxReplyBytes, RequestTimeout);

        var milliseconds = watch.ElapsedMilliseconds;
        command.RequestData!.Time = milliseconds.ToString(CultureInfo.InvariantCulture);
        if (Statistic.TryGetValue(command.Path, out var statistic)) statistic.Append(milliseconds);
        else Statistic[command.Path] = new MessageStatisticData(milliseconds);
        return reply;
    }

    private static async Task<MessageResponseResultType> Parse<TResponse>(string body, MessageCommand<TResponse> command)
        where TResponse : class, IResponse
    {
        // A body of 30,000 characters is parsed right here, and one of 30,001 on a worker, so the
        // parser must not rely on the main thread.
        if (body.Length <= BigMessageLength) return MessageResponseParser.ParseResult(body, command);
        var code = MessageResponseResultType.None;
        await AsyncRunner.Run(() => code = MessageResponseParser.ParseResult(body, command));
        return code;
    }
}

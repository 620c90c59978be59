namespace Game.Data.Server.Connection;

/// <summary>The result of a finished check.</summary>
public readonly record struct InternetReachabilityMessage(bool Reachable);

/// <summary>Stores whether the internet could be reached at the last check.</summary>
public sealed class InternetReachabilityService : IService
{
    private const double TimeoutSeconds = 5;

    public static bool IsReachable => Current.IsReachable;

    public static Observable<InternetReachabilityMessage> Checked => Current.Checked;

    private static State Current => World.Local<State>();

    /// <summary>Sets the state that the device reports, and then verifies it with the probe host if one is configured.</summary>
    public static void CheckConnection()
    {
        Current.IsReachable = Device.HasNetwork;
        if (!IsReachable) Log.Info("Internet : Not Connected.");
        else if (ServerSetting.Configured.ProbeHost.IsNonEmpty()) Ping().Forget();
    }

    private static async Task Ping()
    {
        Log.Info("Do Ping");
        var address = await InternetReachabilityUtils.GetIPAddress();
        var reachable = address.IsNonEmpty() && await Responds($"http://{address}:{ServerSetting.Configured.ProbePort}");
        Current.IsReachable = reachable;
        Log.Info(reachable ? "Connected" : "Please check your network connections or network permissions");
        Current.Checked.OnNext(new InternetReachabilityMessage(reachable));
    }

    private static async Task<bool> Responds(string address)
    {
        var reply = await WebCall.Send(() => new HttpRequestMessage(HttpMethod.Get, address), maxLength: 0, TimeoutSeconds);
        if (reply.Failure is not null) Log.Info($"{address}: {reply.Failure}");
        return reply.Failure is null;
    }

    private sealed class State
    {
        public bool IsReachable { get; set; }
        public Subject<InternetReachabilityMessage> Checked { get; } = new();
    }
}

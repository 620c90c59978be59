namespace Game.Data.Server.Connection;

/// <summary>The result of a finished check.</summary>
public readonly record struct InternetReachabilityMessage(bool Reachable);

/// <summary>Knows whether the internet can be reached, as far as the last check goes.</summary>
public sealed class InternetReachabilityService : IService
{
    private const double TimeoutSeconds = 5;

    public static bool IsReachable => Current.IsReachable;

    public static Observable<InternetReachabilityMessage> Checked => Current.Checked;

    private static State Current => World.Local<State>();

    /// <summary>Takes the device's word at once, and has it confirmed by the probe host where one is configured.</summary>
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
        var reachable = address.IsNonEmpty() && await Answers($"http://{address}:{ServerSetting.Configured.ProbePort}");
        Current.IsReachable = reachable;
        Log.Info(reachable ? "Connected" : "Please check your network connections or network permissions");
        Current.Checked.OnNext(new InternetReachabilityMessage(reachable));
    }

    private static async Task<bool> Answers(string address) =>
        await WebReply.To(new HttpRequestMessage(HttpMethod.Get, address), TimeoutSeconds) is { Error: null };

    private sealed class State
    {
        public bool IsReachable { get; set; }
        public Subject<InternetReachabilityMessage> Checked { get; } = new();
    }
}

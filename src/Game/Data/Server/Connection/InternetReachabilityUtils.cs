using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;

namespace Game.Data.Server.Connection;

/// <summary>Resolves and pings the probe host without blocking the main thread.</summary>
public static class InternetReachabilityUtils
{
    /// <summary>The host's first IPv4 address, or an empty string.</summary>
    public static async Task<string> GetIPAddress()
    {
        if (ServerSetting.Configured.ProbeHost is not { Length: > 0 } host) return "";
        try
        {
            return (await Dns.GetHostAddressesAsync(host, AddressFamily.InterNetwork)).FirstOrDefault()?.ToString() ?? "";
        }
        catch (Exception exception) when (exception is SocketException or ArgumentException)
        {
            Log.Exception(exception);
            return "";
        }
    }

    /// <summary>Whether the host responds to a ping; null after a timeout.</summary>
    public static async Task<bool?> DoPing()
    {
        try
        {
            using var ping = new Ping();
            var reply = await ping.SendPingAsync(await GetIPAddress(), 10_000, new byte[32], new PingOptions(ttl: 64, dontFragment: true));
            return reply.Status == IPStatus.TimedOut ? null : reply.Status == IPStatus.Success;
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            return false;
        }
    }
}

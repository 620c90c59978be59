using System.Net;

namespace Tarnwick.Utils;

/// <summary>The system's proxy, except for loopback addresses: their requests are not encrypted and must not leave the machine.</summary>
public sealed class SystemProxy : IWebProxy
{
    public ICredentials? Credentials { get; set; } = HttpClient.DefaultProxy.Credentials;

    public Uri? GetProxy(Uri destination) => HttpClient.DefaultProxy.GetProxy(destination);

    public bool IsBypassed(Uri host) => host.IsLoopback || HttpClient.DefaultProxy.IsBypassed(host);
}

using System.Net;

namespace Game.Data.Server.Connection;

/// <summary>The system's proxy for everything but loopback, where a credential travels in the clear and must stay on the machine.</summary>
internal sealed class SystemProxy : IWebProxy
{
    public ICredentials? Credentials { get; set; } = HttpClient.DefaultProxy.Credentials;

    public Uri? GetProxy(Uri destination) => HttpClient.DefaultProxy.GetProxy(destination);

    public bool IsBypassed(Uri host) => host.IsLoopback || HttpClient.DefaultProxy.IsBypassed(host);
}

using System.Text;

namespace Game.Data.Server;

/// <summary>The server addresses and credentials of a build. They are empty in the shipped game, which then sends nothing.</summary>
public sealed class ServerConfig
{
    /// <summary>The game server's https address, without a closing slash.</summary>
    public string Url { get; init; } = "";

    public string SecretKey { get; init; } = "";

    /// <summary>The Base64 credentials for the Authorization header.</summary>
    public string Credential { get; init; } = "";

    /// <summary>A host that is always online, for testing the internet connection.</summary>
    public string ProbeHost { get; init; } = "";

    public int ProbePort { get; init; } = 80;
}

/// <summary>Where messages go and how they authenticate.</summary>
public sealed class ServerSetting(string url, string secretKey, string credential)
{
    public ServerSetting(string url, string login, string password, string secretKey)
        : this(url, secretKey, Convert.ToBase64String(Encoding.Latin1.GetBytes($"{login}:{password}")))
    {
        Login = login;
        Password = password;
    }

    public static ServerSetting Default => new(Configured.Url, login: "", password: "", Configured.SecretKey);

    /// <summary>Paths are appended to it without a separator.</summary>
    public string Url => url;

    public string SecretKey => secretKey;

    public string? Login { get; }

    public string? Password { get; }

    public string Authorization { get; } = "Basic " + credential;

    internal static ServerConfig Configured => BootstrapInstaller.instance.Config.GameServer;
}

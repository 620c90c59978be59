using System.Text;

namespace Game.Data.Server;

/// <summary>The addresses and credentials of a build. As shipped they are empty, and nothing is sent anywhere.</summary>
public sealed class ServerConfig
{
    /// <summary>The game server's https address, without a closing slash.</summary>
    public string Url { get; init; } = "";

    public string SecretKey { get; init; } = "";

    /// <summary>Ready Base64 text for the Authorization header.</summary>
    public string Credential { get; init; } = "";

    /// <summary>A host that is always on line, asked to confirm that the internet can be reached.</summary>
    public string ProbeHost { get; init; } = "";

    public int ProbePort { get; init; } = 80;
}

/// <summary>Where messages go and how they authenticate.</summary>
public sealed class ServerSetting(string url, string secretKey, string credential)
{
    public ServerSetting(string url, string login, string password, string secretKey)
        : this(url, secretKey, Convert.ToBase64String(Encoding.Latin1.GetBytes($"{login}:{password}"))) =>
        (Login, Password) = (login, password);

    public static ServerSetting Default => new(Configured.Url, login: "", password: "", Configured.SecretKey);

    /// <summary>Paths are appended to it as they are.</summary>
    public string Url => url;

    public string SecretKey => secretKey;

    public string? Login { get; }

    public string? Password { get; }

    public string Authorization { get; } = "Basic " + credential;

    internal static ServerConfig Configured => BootstrapInstaller.instance.Config.GameServer;
}

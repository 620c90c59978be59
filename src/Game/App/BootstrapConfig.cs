using Game.Analytics.Sender;
using Game.Data.Server;
using Newtonsoft.Json;

namespace Game.App;

/// <summary>The switches of a build.</summary>
public sealed record BootstrapConfig
{
    public const string FILE_NAME = "Bootstrap config";

    public bool QuorvaneAnalytic { get; init; }
    public bool AttributionAnalytic { get; init; }
    public bool SkylineAnalytics { get; init; }
    public bool FriendnetAnalytic { get; init; }
    public bool TapMiniGame { get; init; } = true;
    public bool AchivementRewards { get; init; } = true;
    public QuorvaneAnalytic EventServer { get; init; } = new();
    public ServerConfig GameServer { get; init; } = new();

    /// <summary>Looks through all tables and texts after start-up and logs what is wrong with them.</summary>
    public bool CheckDataAtStart { get; init; } = !BootstrapInstaller.IsRelease();

    /// <summary>The settings show a button that starts the game over.</summary>
    public bool OffersReset { get; init; } = !BootstrapInstaller.IsRelease();

    /// <summary>The switches as the file among the assets sets them; the defaults when it cannot be read.</summary>
    public static BootstrapConfig Load()
    {
        BootstrapConfig? config = null;
        var path = AssetFolder.PathOf($"{FILE_NAME}.json");
        Log.Guard(() => config = JsonConvert.DeserializeObject<BootstrapConfig>(File.ReadAllText(path)), path);
        return config ?? new BootstrapConfig();
    }
}

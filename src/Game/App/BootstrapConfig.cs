using Game.Analytics.Sender;
using Game.Data.Reports;
using Game.Data.Server;
using Newtonsoft.Json;

namespace Game.App;

/// <summary>The configuration of a build, read from the assets.</summary>
public sealed partial record BootstrapConfig
{
    public const string FILE_NAME = "Bootstrap config";

    public bool QuorvaneAnalytic { get; init; }
    public bool AttributionAnalytic { get; init; }
    public bool SkylineAnalytics { get; init; }
    public bool FriendnetAnalytic { get; init; }
    public bool TapMiniGame { get; init; } = true;
    public bool AchivementRewards { get; init; } = true;

    /// <summary>Whether a release build has the developer panel too.</summary>
    public bool EnableInspectorForRelease { get; init; }

    /// <summary>Whether the game starts with the developer panel open.</summary>
    public bool ShowInspector { get; init; }

    /// <summary>Whether a game in an editor starts at five times its speed.</summary>
    public bool SpeedUpInEditor { get; init; }

    public DeveloperLinks Links { get; init; } = new();

    /// <summary>Whom the help texts of the developer panel name for more questions: the address of a chat, and an e-mail address.</summary>
    public string HelpChat { get; init; } = "";

    public string HelpEmail { get; init; } = "";

    public QuorvaneAnalytic EventServer { get; init; } = new();
    public ServerConfig GameServer { get; init; } = new();

    /// <summary>Whether each start asks <see cref="BalanceServer"/> for other tables than the shipped ones.</summary>
    public bool DownloadBalance { get; init; }

    /// <summary>Needs only its address and its credential.</summary>
    public ServerConfig BalanceServer { get; init; } = new();

    /// <summary>The chat to which developers send log reports.</summary>
    public SlackSetting LogReports { get; init; } = new();

    /// <summary>The https address from which drawings are downloaded, without a closing slash.</summary>
    public string ContentServer { get; init; } = "";

    /// <summary>The https addresses under which the spreadsheets of tables and texts are published, up to "gid=".</summary>
    public string BalanceSheet { get; init; } = "";

    public string LocalizationSheet { get; init; } = "";

    /// <summary>
    /// Runs <see cref="DataChecks"/> on all tables and texts after start-up and logs the faults. Null: in development builds.
    /// </summary>
    public bool? CheckDataAtStart { get; init; }

    /// <summary>Whether the settings window has a button that resets the game. Null: in development builds.</summary>
    public bool? OffersReset { get; init; }

    /// <summary>Reads the file; returns the defaults when that fails.</summary>
    public static BootstrapConfig Load()
    {
        var path = AssetFolder.PathOf($"{FILE_NAME}.json");
        return Log.Guard(() => JsonConvert.DeserializeObject<BootstrapConfig>(File.ReadAllText(path)), otherwise: null, path)
            ?? new BootstrapConfig();
    }
}

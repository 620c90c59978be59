using Loafster;
using Newtonsoft.Json.Linq;
using Quorvane.Messages;
using static Game.Data.Tables.DataPaths;

namespace Game.Data.Server;

/// <summary>Fetches the balance tables for this version of the game when the server has others than at the last start.</summary>
public sealed partial class DownloadDataFromServer
{
    /// <summary>The name of the balance after a failed request. It keeps the game on the shipped tables.</summary>
    public const string FallbackName = "Fallback balance";

    private static readonly (string Table, Func<BalanceMessage.Response, JToken?> Rows)[] Tables =
    [
        (KGeneralSettingsPath, balance => balance.GeneralSettings),
        (KJobsPath, balance => balance.Startups),
        (KLevelPath, balance => balance.CharLevel),
        (KSkillsPath, balance => balance.Features),
        (KQuestPath, balance => balance.Goals),
        (KTutorialQuestPath, balance => balance.TutorQuest),
        (KRespectBoosterPath, balance => balance.RespectBoosters),
        (KBoosterPath, balance => balance.StatBoosters),
        (KStoriesPath, balance => balance.Stories),
        (KInvestPath, balance => balance.Invests),
        (KPremiumBoosterPath, balance => balance.PremiumBoosters),
        (KCryptalsIapPath, balance => balance.CryptalsIAP),
        (KIapCoinsPath, balance => balance.MoneyIAP),
        (KOffersIAPPath, balance => balance.OffersIAP),
        (KAdOfferPath, balance => balance.AdOffers),
        (KCohortPath, balance => balance.Cohorts),
        (KDronePath, balance => balance.Drone),
        (KAchievementsPath, balance => balance.Achievements),
    ];

    private readonly ServerSetting _server = new(Config.Url, secretKey: Config.Credential, Config.Credential);

    /// <summary>Whether the data folder holds all tables of one download.</summary>
    private static bool HasTables =>
        Const.PlayerPrefs.BalanceName.GetValue() != FallbackName
        && Const.PlayerPrefs.ServerHash.SetByUser() && Const.PlayerPrefs.ServerHash.GetValue() != "";

    private static ServerConfig Config => BootstrapInstaller.instance.Config.BalanceServer;

    private static string BalanceUrl => "/api/v2/balance/" + CurrentPlatform.Name;

    private static string HashUrl => BalanceUrl + "/hash";

    private static int BundleVersion => CurrentBundleVersion.Version.ToInt();

    /// <summary>Logs an error and returns false when the download is switched on without an address.</summary>
    public static bool IsSwitchedOn()
    {
        if (!BootstrapInstaller.instance.Config.DownloadBalance) return false;
        if (SafeAddress.From(Config.Url) is not null) return true;

        Log.Error("No balance is downloaded: give BalanceServer an https Url in the bootstrap config, or switch DownloadBalance off.");
        return false;
    }

    /// <summary>Returns whether the game should use the downloaded tables, from this start or an earlier one.</summary>
    public static async Task<bool> TryUpdate()
    {
        try
        {
            await new DownloadDataFromServer().DownloadAndParseAll();
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            Const.PlayerPrefs.ServerHash.SetValue("");
        }
        return HasTables;
    }

    public async Task DownloadAndParseAll()
    {
        var latest = await Request(new BalanceHashMessage(HashUrl, BundleVersion));
        if (string.IsNullOrEmpty(latest?.Name))
        {
            Log.Error("Requesting balance failed, using fallback balance");
            Const.PlayerPrefs.BalanceName.SetValue(FallbackName);
        }

        if (Const.PlayerPrefs.BalanceName.GetValue() == FallbackName || Const.PlayerPrefs.ServerHash.GetValue() == latest!.Hash) return;
        if (await GetServerBalance() is not { } balance) return;

        // Some tables would be old and some new if the program ended now. Without a hash, the next start ignores them.
        Const.PlayerPrefs.ServerHash.SetValue("");
        SaveServerBalance(balance, new PlayerDataPrototypeFileProvider());
        Const.PlayerPrefs.ServerHash.SetValue(latest.Hash ?? "");
        Const.PlayerPrefs.BalanceName.SetValue(latest.Name!);
    }

    /// <summary>Null when the request fails.</summary>
    public Task<BalanceMessage.Response?> GetServerBalance() => Request(new BalanceMessage(BalanceUrl, BundleVersion));

    public static void SaveServerBalance(BalanceMessage.Response balance, IPrototypeFileProvider provider)
    {
        foreach (var (table, rows) in Tables) TryWrite(provider, table, rows(balance));
    }

    public static void TryWrite(IPrototypeFileProvider provider, string table, JToken? rows)
    {
        if (rows is not JArray)
        {
            Log.Error($"Downloading {table} failed, no data was downloaded");
            return;
        }

        try
        {
            TableGuard.Check(table, rows.ToString(), new ResourcesPrototypeFileProvider().GetFile(table));
        }
        catch (FormatException exception)
        {
            Log.Error($"Downloading {table} failed, so the old one stays: {exception.Message}");
            return;
        }

        provider.SaveFile(table, rows.ToString());
        Log.Info(table + " updated from server");
    }

    private async Task<T?> Request<T>(MessageCommand<T> message) where T : class, IResponse
    {
        var operation = message.Push(serverSetting: _server);
        await operation.WaitComplete();
        return operation.IsSuccess() ? operation.Result : null;
    }
}

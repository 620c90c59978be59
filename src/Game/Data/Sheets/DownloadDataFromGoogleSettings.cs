namespace Game.Data.Sheets;

/// <summary>A tab of the balance spreadsheet, and the table that is made from it.</summary>
/// <param name="PageId">The number of the tab in its address.</param>
/// <param name="URL">The address under which the document is published, up to "gid=".</param>
public sealed record DownloadData(string FileName, string PageId, string URL) : IGotReadOnlyName
{
    public string GetReadOnlyName() => FileName;
}

/// <summary>All tabs. The documents' addresses are in the bootstrap config.</summary>
public sealed class DownloadDataFromGoogleSettings
{
    public DownloadDataFromGoogleSettings()
    {
        var config = BootstrapInstaller.instance.Config;
        Paths =
        [
            Balance(DataPaths.KCryptalsIapPath, "1507994440"),
            Balance(DataPaths.KJobsPath, "869581284"),
            Balance(DataPaths.KSkillsPath, "1017126596"),
            Balance(DataPaths.KGeneralSettingsPath, "1104887554"),
            Balance(DataPaths.KRespectBoosterPath, "568527116"),
            Balance(DataPaths.KLevelPath, "346120340"),
            Balance(DataPaths.KBoosterPath, "522290278"),
            Balance(DataPaths.KQuestPath, "1931879947"),
            Balance(DataPaths.KPremiumBoosterPath, "1604221729"),
            Balance(DataPaths.KCohortPath, "112338881"),
            Balance(DataPaths.KTutorialQuestPath, "1618906031"),
            Balance(DataPaths.KAdOfferPath, "1810829852"),
            Balance(DataPaths.KOffersIAPPath, "1204071248"),
            Balance(DataPaths.KInvestGoalsPath, "1357154185"),
            Balance(DataPaths.KAchievementsPath, "245613719"),
            Balance(DataPaths.KStoriesPath, "616849769"),
            Balance(DataPaths.KIapCoinsPath, "2009879004"),
            Balance(DataPaths.KInvestPath, "183645954"),
            Balance(DataPaths.KDronePath, "2127947704"),
            new(DataPaths.KLocalizationBasePath, "546558354", config.LocalizationSheet),
        ];

        DownloadData Balance(string table, string tab) => new(table, tab, config.BalanceSheet);
    }

    public List<DownloadData> Paths { get; }

    /// <summary>Whether the documents have addresses that may be used.</summary>
    public bool IsComplete => Paths.TrueForAll(static tab => SafeAddress.From(tab.URL) is not null);

    /// <summary>Reads the bootstrap config again if it had no addresses, because somebody may have added them since.</summary>
    public static DownloadDataFromGoogleSettings Read()
    {
        var settings = new DownloadDataFromGoogleSettings();
        if (settings.IsComplete) return settings;

        BootstrapInstaller.instance.Config = BootstrapConfig.Load();
        return new DownloadDataFromGoogleSettings();
    }
}

namespace Game.Data.Sheets;

/// <summary>The two ways to export all tables.</summary>
public static class ExampleDownloaderFromGoogle
{
    public static void ToProject() => DownloaderFromGoogle.DownLoadAndParseAllToResource();

    public static Task ToDataFolder() => DownloaderFromGoogle.DownLoadAndParseAllToPersistentPath();
}

namespace Game.Data.Tables;

/// <summary>The tables of the balance server, and the shipped ones where a download is missing or has lost something.</summary>
public sealed class DownloadedPrototypeFileProvider(IPrototypeFileProvider shipped) : IPrototypeFileProvider
{
    private readonly PlayerDataPrototypeFileProvider _downloaded = new();

    public IPrototypeFileProvider Shipped => shipped;

    /// <summary>If false, all tables are the shipped ones.</summary>
    public bool HasDownload { get; set; }

    public string? GetFile(string fileName) => (HasDownload ? ReadDownloaded(fileName) : null) ?? shipped.GetFile(fileName);

    public void SaveFile(string fileName, string json) => shipped.SaveFile(fileName, json);

    private string? ReadDownloaded(string fileName)
    {
        try
        {
            var text = _downloaded.GetFile(fileName);
            if (text is not null) TableGuard.Check(fileName, text, shipped.GetFile(fileName));
            return text;
        }
        catch (Exception exception)
        {
            Log.Error($"The downloaded {fileName}.json is of no use, so the shipped one is used: {exception.Message}");
            return null;
        }
    }
}

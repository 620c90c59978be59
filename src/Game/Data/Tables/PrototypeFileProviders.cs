using Game.Data.Sheets;

namespace Game.Data.Tables;

/// <summary>Reads and writes the JSON of balance tables by table name.</summary>
public interface IPrototypeFileProvider
{
    /// <summary>Null or empty when there is no such table.</summary>
    string? GetFile(string fileName);

    void SaveFile(string fileName, string json);
}

/// <summary>The tables that ship with the game.</summary>
public sealed class ResourcesPrototypeFileProvider : IPrototypeFileProvider
{
    public string? GetFile(string fileName)
    {
        try
        {
            if (string.IsNullOrEmpty(fileName)) Log.Error("Filename is NULL");
            else if (File.Exists(PathOf(fileName))) return File.ReadAllText(PathOf(fileName));
            else Log.Error($"Couldn't Prototype Json load {fileName}");
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
        return null;
    }

    public void SaveFile(string fileName, string json) => SafeFile.Write(PathOf(fileName), json);

    private static string PathOf(string fileName) => AssetFolder.PathOf($"balance/{Path.GetFileName(fileName)}.json");
}

/// <summary>Tables in the player's data folder.</summary>
public sealed class PlayerDataPrototypeFileProvider : IPrototypeFileProvider
{
    private static string Folder => Path.Combine(Device.DataFolder, "Data");

    public string? GetFile(string fileName) => File.Exists(PathOf(fileName)) ? File.ReadAllText(PathOf(fileName)) : null;

    public void SaveFile(string fileName, string json) => SafeFile.Write(PathOf(fileName), json);

    private static string PathOf(string fileName) => Path.Combine(Folder, Path.GetFileName(fileName) + ".json");
}

/// <summary>The tables that were exported from the spreadsheet since the program was started.</summary>
public sealed class RealtimePrototypeFileProvider : IPrototypeFileProvider
{
    public string GetFile(string fileName)
    {
        if (DownloaderFromGoogle.JsonData.TryGetValue(fileName, out var json)) return json;

        Log.Error("JsonData does not contain " + fileName);
        return "";
    }

    public void SaveFile(string fileName, string json) => DownloaderFromGoogle.JsonData[fileName] = json;
}

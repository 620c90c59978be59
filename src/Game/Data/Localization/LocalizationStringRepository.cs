/*
 * Loads the text table once and answers lookups in the language that Setup chose. Load fills the
 * dictionary, and GetString picks the row by key and lets the row choose the column, with English
 * as its substitute. Before a successful load each lookup returns its key.
 */
namespace Game.Data.Localization;

/// <summary>All texts of the game by key.</summary>
public interface ILocalizationRepository : IRepository
{
    IReadOnlyDictionary<string, LocalizationStringData> Strings { get; }

    void Setup(SystemLanguage language);

    /// <summary>Returns the key itself when the table has no such row, and null when the row has no text.</summary>
    string? GetString(string key);
}

/// <inheritdoc cref="ILocalizationRepository"/>
public sealed partial class LocalizationStringRepository(IPrototypeFileProvider fileProvider) : ILocalizationRepository
{
    private readonly Dictionary<string, LocalizationStringData> _strings = [];

    public IReadOnlyDictionary<string, LocalizationStringData> Strings => _strings;

    public SystemLanguage Language { get; private set; } = SystemLanguage.English;

    public bool IsLoaded { get; private set; }

    public void Load(string fileName)
    {
        // IsLoaded is set only at the end, so a failed load can be tried again, while a repeated
        // call after success does nothing.
        if (IsLoaded) return;
        if (fileProvider.GetFile(fileName) is not { Length: > 0 } text)
        {
            Log.Error("Failed to Load " + fileName);
            return;
        }
        if (TableReader.Read<LocalizationStringData>(fileName, text) is not { } rows)
        {
            Log.Error("Failed to Deserialize " + fileName);
            return;
        }
        foreach (var row in rows)
        {
            // Rows without an id are skipped, and of two rows with the same id the later one wins.
            if (row.id.IsNonEmpty()) _strings[row.id] = row;
        }
        IsLoaded = true;
    }

    /// <summary>
    /// Selects a column and loads nothing, so it may run before or after Load.
    /// </summary>
    public void Setup(SystemLanguage language) => Language = language;

    public string? GetString(string key)
    {
        if (_strings.TryGetValue(key, out var row)) return row.GetString(Language);
        TwLog.ChillLogger.LogWarningOnce("not found string with key => " + key, key);
        return key;
    }
}

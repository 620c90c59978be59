using Newtonsoft.Json.Linq;

namespace Game.Data.Sheets;

/// <summary>
/// Makes the balance tables from the tabs of a published spreadsheet. A column is exported when its name begins with "*", and a row whose
/// first cell begins with "*" continues the record above it.
/// </summary>
public static partial class DownloaderFromGoogle
{
    private const char Mark = '*';
    private const string EmptyCell = "*";

    /// <summary>The JSON that was written last, by table name.</summary>
    public static Dictionary<string, string> JsonData => Current.JsonData;

    private static ParseFolderPath ProjectFolders => new(AssetFolder.PathOf("Raw"), AssetFolder.PathOf("balance"));

    private static State Current => World.Local<State>();

    /// <summary>Exports into the assets, which in the tool mode are those of the source code. Returns at once.</summary>
    public static void DownLoadAndParseAllToResource()
    {
        Initialize(new DownloadDataFromGoogleSettings());
        DownloadAndParseAll(ProjectFolders).Forget();
    }

    /// <summary>Exports into the player's data folder.</summary>
    public static async Task DownLoadAndParseAllToPersistentPath()
    {
        Initialize(new DownloadDataFromGoogleSettings());
        await DownloadAndParseAll(new ParseFolderPath(Path.Combine(Device.DataFolder, "Raw"), Path.Combine(Device.DataFolder, "Data")));
        Log.Info(nameof(DownLoadAndParseAllToPersistentPath));
    }

    /// <summary>Sets the tabs that are exported.</summary>
    public static void Initialize(DownloadDataFromGoogleSettings settings) => Current.Settings = settings;

    public static async Task DownloadAndParseAll(ParseFolderPath folders)
    {
        var state = Current;
        if (!state.Overlap.Unlocked)
        {
            Log.Error("Already Downloading");
            return;
        }

        using var exporting = state.Overlap.Lock();
        state.FilesDownloaded = 0;
        state.Failure = null;
        if (state.Settings.Paths.Exists(tab => SafeAddress.From(tab.URL) is null))
        {
            Fail("Nothing is exported: give BalanceSheet and LocalizationSheet https addresses in the bootstrap config.");
            return;
        }

        var failed = new List<string>();
        foreach (var tab in state.Settings.Paths)
        {
            state.CurrentFile = tab.FileName;
            if (!await DownloadAndParse(tab, folders)) failed.Add(tab.FileName);
            state.FilesDownloaded++;
        }

        if (failed.Count == 0) Log.Info("Downloaded ALL");
        else Fail($"These tables were not exported and stay as they were: {string.Join(", ", failed)}");
    }

    /// <summary>Exports one table. If that fails, the old one stays, the cause is logged and the result is false.</summary>
    public static async Task<bool> DownloadAndParse(DownloadData tab, ParseFolderPath folders)
    {
        try
        {
            var csvPath = Path.Combine(folders.Csv, tab.FileName + ".csv");
            await Download($"{tab.URL}{tab.PageId}&single=true&output=csv", csvPath);
            WriteToJsonFile(folders.Json, csvPath, tab);
            return true;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, tab.FileName);
            return false;
        }
    }

    public static async Task Download(string address, string path)
    {
        if (SafeAddress.From(address) is null) throw new InvalidOperationException($"At path: {path}: the table needs an https address.");

        using var download = new WebCall(address, CsvTable.MaxBytes);
        await Wait.Until(() => download.IsDone);
        var reply = download.Reply!;
        if (reply.Failure is not null) throw new IOException($"At path: {path}: {reply.Failure}");

        SafeFile.Write(path, reply.Text);
    }

    public static void WriteToJsonFile(string jsonFolder, string csvPath, DownloadData tab)
    {
        try
        {
            var json = ToJson(new CsvReader(csvPath));
            SafeFile.Write(Path.Combine(jsonFolder, tab.FileName + ".json"), json);
            JsonData[tab.FileName] = json;
        }
        catch (Exception exception)
        {
            throw new InvalidDataException("IN FILE: " + tab.FileName, exception);
        }
    }

    public static string ToJson(CsvReader sheet)
    {
        // An error page or a sign-in page may come instead of the table.
        if (sheet.colCount + sheet.rowCount > 0 && !sheet.GetColumns().Any(IsExported))
            throw new FormatException($"This is no table: no column name begins with '{Mark}'.");

        var records = new JArray();
        JsonContainer? record = null;
        var continuation = 0;
        foreach (var row in sheet.Where(row => row[0] is { Length: > 0 }))
        {
            var continues = row[0]![0] == Mark;
            continuation = continues ? continuation + 1 : 0;
            if (record is null || !continues)
            {
                record = new JsonContainer();
                records.Add(record.Result);
            }

            foreach (var column in row.Keys.Where(IsExported))
            {
                if (row[column] is { Length: > 0 } cell and not EmptyCell) AddCell(record, column[1..], cell, continuation);
            }
        }
        return records.ToString();
    }

    private static void Fail(string message)
    {
        Log.Error(message);
        Current.Failure = message;
    }

    private static bool IsExported(string column) => column.StartsWith(Mark);

    private static void AddCell(JsonContainer record, string column, string cell, int continuation)
    {
        var parsers = Current.Parsers;
        if (column.Split('$', StringSplitOptions.TrimEntries) is [var name, var rule, ..])
        {
            if (parsers.TryGetParcer(rule, out var parser)) record.Add(name, parser.Parse(cell));
            else record.AddNestedElement(rule, name, cell, continuation);
        }
        else if (cell is "TRUE" or "FALSE")
        {
            record.Add(column, cell.ToLowerInvariant());
        }
        else
        {
            record.Add(column, parsers.TryGetParcer(column, out var parser) ? parser.Parse(cell) : cell);
        }
    }

    /// <summary>Where the downloaded and the finished tables go.</summary>
    public sealed record ParseFolderPath(string Csv, string Json);

    private sealed class State
    {
        public Dictionary<string, string> JsonData { get; } = [];
        public CsvParseFactory Parsers { get; } = new();
        public DownloadDataFromGoogleSettings Settings { get; set; } = new();

        /// <summary>Locked while all tables are exported.</summary>
        public LoopLock Overlap { get; } = new();

        public int FilesDownloaded { get; set; }
        public string CurrentFile { get; set; } = "";

        /// <summary>Why the last export of all tables was not complete.</summary>
        public string? Failure { get; set; }
    }
}

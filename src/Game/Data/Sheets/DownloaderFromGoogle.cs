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
    private const int MaxNamedRows = 10;

    private static readonly string[] FormulaErrors =
        ["#REF!", "#N/A", "#VALUE!", "#NAME?", "#DIV/0!", "#NUM!", "#NULL!", "#ERROR!"];

    /// <summary>The JSON that was written last, by table name.</summary>
    public static Dictionary<string, string> JsonData => Current.JsonData;

    private static ParseFolderPath ProjectFolders => new(AssetFolder.PathOf("Raw"), AssetFolder.PathOf("balance"));

    private static State Current => World.Local<State>();

    /// <summary>Exports into the assets, which in the tool mode are those of the source code. Returns at once.</summary>
    public static void DownLoadAndParseAllToResource()
    {
        Initialize(DownloadDataFromGoogleSettings.Read());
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
        state.Problems.Clear();
        if (!state.Settings.IsComplete)
        {
            state.Problems.Add("Nothing is exported: give BalanceSheet and LocalizationSheet https addresses in the bootstrap config.");
            Log.Error(state.Problems[0]);
            return;
        }

        var failed = new List<string>();
        foreach (var tab in state.Settings.Paths)
        {
            state.CurrentFile = tab.FileName;
            if (!await DownloadAndParse(tab, folders)) failed.Add(tab.FileName);
            state.FilesDownloaded++;
        }

        await Finish(folders, failed, "Downloaded ALL");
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
            Current.Problems.Add(exception.Message);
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
            var exported = ToJson(new CsvReader(csvPath));
            var path = Path.Combine(jsonFolder, tab.FileName + ".json");
            var old = File.Exists(path) ? File.ReadAllText(path) : null;
            TableGuard.Check(tab.FileName, exported, old);

            var json = TableNotation.Update(old, exported);
            if (json != old) SafeFile.Write(path, json);
            JsonData[tab.FileName] = json;
            WarnOfLostRows(tab.FileName, TableGuard.FindLostRows(exported, old));
        }
        catch (Exception exception)
        {
            throw new InvalidDataException($"IN FILE: {tab.FileName}: {exception.Message}", exception);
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
                if (row[column] is not ({ Length: > 0 } cell and not EmptyCell)) continue;
                try
                {
                    AddCell(record, column[1..], cell, continuation);
                }
                catch (Exception exception)
                {
                    throw new FormatException($"Row {row.index + 2}, {column[1..]}: {exception.Message}", exception);
                }
            }
        }
        return records.ToString();
    }

    private static async Task<bool> DownloadAndCheck(DownloadData tab, ParseFolderPath folders)
    {
        Current.Problems.Clear();
        var isExported = await DownloadAndParse(tab, folders);
        await Finish(folders, isExported ? [] : [tab.FileName], $"Downloaded {tab.FileName}");
        return isExported;
    }

    /// <summary>Checks all tables, because one can lack what another refers to, and logs how the export went.</summary>
    private static async Task Finish(ParseFolderPath folders, List<string> failed, string success)
    {
        foreach (var fault in await Task.Run(() => FindFaults(folders.Json))) Warn(fault);

        if (failed.Count == 0) ToolMode.ReportSuccess(success);
        else Log.Error($"These tables were not exported and stay as they were: {string.Join(", ", failed)}");
    }

    private static void WarnOfLostRows(string table, List<string> ids)
    {
        if (ids.Count == 0) return;

        var more = ids.Count > MaxNamedRows ? $" and {ids.Count - MaxNamedRows} more" : "";
        Warn($"These rows are gone from {table}.json: {string.Join(", ", ids.Take(MaxNamedRows))}{more}. "
            + "If that is a mistake, mend the spreadsheet and export it again.");
    }

    private static void Warn(string problem)
    {
        Log.Warning(problem);
        Current.Problems.Add(problem);
    }

    /// <summary>What the game logs when it loads and checks the tables.</summary>
    private static List<string> FindFaults(string folder)
    {
        var faults = new List<string>();

        // The checks need the services of a game, which the tool mode does not have.
        using var world = new World();
        Log.Received += entry =>
        {
            if (entry.Level != LogLevel.Info) faults.Add(entry.Message);
        };
        var tables = new ResourceService(new ExportedTables(folder));
        BootstrapInstaller.instance.InstallBindings(services => services.Use(tables));
        tables.LoadTables();
        DataChecks.Report(tables);
        return faults;
    }

    private static bool IsExported(string column) => column.StartsWith(Mark);

    private static void AddCell(JsonContainer record, string column, string cell, int continuation)
    {
        if (FormulaErrors.Contains(cell)) throw new FormatException($"The formula in the spreadsheet gives {cell}");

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

        /// <summary>Why tables were not exported, and the faults that the data check found afterwards.</summary>
        public List<string> Problems { get; } = [];
    }

    /// <summary>The tables in a folder, and the shipped ones that it lacks.</summary>
    private sealed class ExportedTables(string folder) : IPrototypeFileProvider
    {
        private readonly ResourcesPrototypeFileProvider _shipped = new();

        public string? GetFile(string fileName) =>
            File.Exists(PathOf(fileName)) ? File.ReadAllText(PathOf(fileName)) : _shipped.GetFile(fileName);

        public void SaveFile(string fileName, string json) => SafeFile.Write(PathOf(fileName), json);

        private string PathOf(string fileName) => Path.Combine(folder, fileName + ".json");
    }
}

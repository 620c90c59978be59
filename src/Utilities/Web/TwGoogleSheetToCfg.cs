using System.Collections;

namespace Tarnwick.Utils;

/// <summary>Fills a list of objects from a page of a spreadsheet that is published as CSV.</summary>
public sealed partial class TwGoogleSheetToCfg
{
    // The names of the fields are the names in the stored text.
    public string? editUrl;
    public string? url;
    public List<SheetPage> pages = [];
    [Stored] private int _selectedPage;

    private List<string>? _columns;
    private List<Row> _rows = [];
    private WebCall? _request;

    public bool IsDownloading => _request is { IsDone: false };

    public bool IsDownloaded => _request is { IsDone: true };

    /// <summary>The column names of the last table; null before the first.</summary>
    public IReadOnlyList<string>? Columns
    {
        get
        {
            ReadIfDirty();
            return _columns;
        }
    }

    public SheetPage? SelectedPage
    {
        get => pages.TryGet(_selectedPage = Math.Clamp(_selectedPage, 0, Math.Max(0, pages.Count - 1)));
        set
        {
            if (value is null) return;

            pages.AddIfNew(value);
            _selectedPage = pages.IndexOf(value);
        }
    }

    public void StartDownload(SheetPage page)
    {
        if (url.IsNullOrEmpty())
        {
            Log.Error("URL not set");
            return;
        }

        ForgetRequest();
        _request = new WebCall($"{url}gid={page.pageIndex}&single=true&output=csv", CsvTable.MaxBytes);
    }

    /// <summary>Downloads the selected page, or waits for the download that is running. The table is read when it is asked for.</summary>
    public IEnumerator DownloadingCoro(Action? onFinished = null)
    {
        if (!IsDownloading)
        {
            var page = SelectedPage;
            if (TwLog.IfNull(page, nameof(DownloadingCoro))) yield break;

            StartDownload(page);
        }

        while (IsDownloading) yield return null;
        onFinished?.Invoke();
    }

    /// <summary>
    /// Gives the list one object for each row, and each object its cells by their column names. Before the first table it does nothing.
    /// </summary>
    /// <param name="ignoreErrors">Logs a cell that is missing or refused, and goes on.</param>
    public void ToListOverride<T>(List<T> list, bool ignoreErrors = true) where T : class, ICfgDecode, new()
    {
        if (Columns is not { } columns) return;

        list.ForceSetCount(_rows.Count);
        for (var row = 0; row < _rows.Count; row++)
        {
            var element = list[row] ??= new T();
            for (var column = 0; column < columns.Count; column++)
            {
                try
                {
                    element.DecodeTag(columns[column], _rows[row].Cell(column));
                }
                catch (Exception exception) when (ignoreErrors)
                {
                    Log.Error($"Row {row}, column \"{columns[column]}\": {exception.Message}");
                }
            }
        }
    }

    /// <summary>Takes over the table of a finished download. After a failed one the last table stays.</summary>
    public void ReadIfDirty()
    {
        if (_request?.Reply is not { } reply) return;

        ForgetRequest();
        if (reply.Failure is null) Read(reply.Text);
        else Log.Error($"The table was not downloaded: {reply.Failure}");
    }

    private void ForgetRequest()
    {
        _request?.Dispose();
        _request = null;
    }

    // A web page or nothing may come in place of the table. Then the last one stays.
    private void Read(string text)
    {
        if (text.TrimStart().StartsWith('<'))
        {
            Log.Error("The table stays as it was, because a web page came in its place; check that the sheet is published.");
            return;
        }

        if (Log.Guard(() => new CsvTable(text), otherwise: null, "the downloaded table") is not { } table) return;

        if (table.Columns.Count == 0)
        {
            Log.Error("To COlumn headers found. List is empty");
            return;
        }

        _columns = table.Columns;
        _rows = [.. table.Rows.Select(cells => new Row([.. cells.Take(_columns.Count).Select(cell => new CfgData(cell))]))];
    }

    /// <summary>The cells of one row. There may be fewer than columns.</summary>
    public sealed record Row(List<CfgData> Data)
    {
        internal CfgData Cell(int column) => column < Data.Count ? Data[column] : throw new ArgumentException("The row has no such cell");
    }

    /// <summary>A tab of the spreadsheet: its name here, and its number there, the "gid" in its address.</summary>
    public sealed partial class SheetPage : IGotReadOnlyName
    {
        public string pageName = "";
        public int pageIndex;

        public string GetReadOnlyName() => pageName;
    }
}

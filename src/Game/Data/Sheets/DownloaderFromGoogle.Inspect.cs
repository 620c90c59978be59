/*
 * Draws the export page: a button or progress bar for all tables, a picker for a single one, and a
 * section that tries out JSON array text. Clicks only start tasks; later draws read their progress
 * from the exporter's State and from PageState, both held by the current World.
 */
using Newtonsoft.Json.Linq;
using static Tarnwick.Inspect.duvo;

namespace Game.Data.Sheets;

public static partial class DownloaderFromGoogle
{
    /// <summary>The page of the export, for the tool mode.</summary>
    public static void Inspect()
    {
        var page = World.Local<PageState>();
        using var context = page.Sections.StartContext();
        if (!page.Sections.IsAnyEntered)
        {
            "Download Balance from Google Sheet".DuvoLabel().Nl();
            InspectFullUpdate();
            // Checked after the button above, whose click takes the lock within the same draw.
            if (Current.Overlap.Unlocked) InspectOneTable(page);
        }

        if ("Json Parcing Test".DuvoLabel().IsEntered().Nl()) InspectParsing(page);
    }

    /// <summary>A button that exports all tables, or how far that is.</summary>
    public static void InspectFullUpdate()
    {
        var state = Current;
        if (state.Overlap.Unlocked)
        {
            if ("Update All Balance".DuvoLabel().Click().Nl()) DownLoadAndParseAllToResource();
            foreach (var problem in state.Problems) problem.DuvoLabel().WriteWarning();
            return;
        }

        // FilesDownloaded counts finished tables, so with 3 of 20 done the text says 4/20 and the
        // bar stands at 0.15.
        var count = state.Settings.Paths.Count;
        $"Downloading ({state.FilesDownloaded + 1}/{count})... {state.CurrentFile}".DuvoLabel()
            .DrawProgressBar((float)state.FilesDownloaded / count).Nl();
    }

    private static void InspectOneTable(PageState page)
    {
        var names = Current.Settings.Paths.ConvertAll(static tab => tab.FileName);
        var chosen = page.SelectedParse.GetValue();
        if ("Balance".DuvoLabel(80).Select(ref chosen, [.. names]).Nl()) page.SelectedParse.SetValue(chosen);
        var isRunning = page.CurrentTask is { IsCompleted: false };
        // The stored name may be empty or unknown, and IndexOf would then give -1. While an export
        // runs, the button is still drawn but a click does nothing.
        if (names.Contains(chosen) && PageIcon.Download.Click("Download this table").Nl() && !isRunning)
        {
            // Read may return new settings, but their constructor lists the tabs in the same
            // order, so the index from names still fits.
            Initialize(DownloadDataFromGoogleSettings.Read());
            page.CurrentTask = DownloadAndCheck(Current.Settings.Paths[names.IndexOf(chosen)], ProjectFolders);
            page.CurrentTask.Forget();
        }

        if (page.CurrentTask is { } task) $"Current Task Status: {StatusOf(task)}".DuvoLabel().Nl();
    }

    /// <summary>
    /// Result is read only after success, since it would block on a running task and throw on a
    /// failed one. An export that returns false also counts as "Failed".
    /// </summary>
    private static string StatusOf(Task<bool> export) =>
        !export.IsCompleted ? "Running" : export.IsCompletedSuccessfully && export.Result ? "Done" : "Failed";

    private static void InspectParsing(PageState page)
    {
        "JArray Test".DuvoLabel(90).Edit(ref page.TestArray).Nl();
        if (page.TestArray == "") return;
        try
        {
            // The text is parsed at each draw, so half-typed input throws regularly; the catch
            // shows the message and logs only on a click.
            JsonContainer.Read<JArray>(page.TestArray).ToString().DuvoLabel().WriteBig();
        }
        catch (Exception exception)
        {
            exception.Message.DuvoLabel().WriteWarning();
            if ("To Log".DuvoLabel().Click().Nl()) Log.Exception(exception);
        }
    }

    private sealed class PageState
    {
        /// <summary>
        /// A field, because Edit takes it by ref.
        /// </summary>
        public string TestArray = "";

        public EnterExitContext Sections { get; } = new();

        /// <summary>The name of the table that is exported alone.</summary>
        public PlayerPrefValue.String SelectedParse { get; } = new("_selectedParse", "");

        /// <summary>
        /// Kept after the export ends, so that its status stays visible; null until the first one
        /// starts.
        /// </summary>
        public Task<bool>? CurrentTask { get; set; }
    }
}

/*
 * Draws the importer's panel and starts its steps. The received JSON and the two download tasks
 * come first, and an open one hides everything below it. Otherwise the page shows the progress
 * while Process.IsLoading is set, and the settings with the step buttons when it is not. The
 * buttons only start tasks; their results land in InfoTask and ImagesTask, where later draws find
 * them.
 */
using static Tarnwick.Inspect.duvo;

namespace DesignImporter.Editor;

public sealed partial class DesignImporter : IDUVO
{
    private const int FolderWidth = 90;
    private const int NameWidth = 100;
    private const string ElementTab = "Element";
    private const string UiKitTab = "Ui Kit";

    private readonly EnterExitContext _context = new();

    void IDUVO.Inspect()
    {
        Inspected = this;
        using var context = _context.StartContext();
        if ("Jsons".DuvoLabel().IsEntered().Nl())
        {
            "Infos".DuvoLabel(Styles.ListLabel).Nl();
            _infoJson.Nested_Inspect().Nl();
            "Images".DuvoLabel(Styles.ListLabel).Nl();
            _imagesJson.Nested_Inspect().Nl();
        }

        InfoTask.Enter_Inspect_AsList().Nl();
        ImagesTask.Enter_Inspect_AsList().Nl();
        if (_context.IsAnyEntered) return;

        Settings.RendersPath = EditText("Root Folder", FolderWidth, Settings.RendersPath);
        // Process is shared by the importers of a world, so a run of another importer also
        // replaces the options here.
        if (Process.IsLoading) InspectProgress();
        else InspectOptions();
    }

    private static string EditText(string label, int width, string text)
    {
        label.DuvoLabel(width).Edit(ref text).Nl();
        return text;
    }

    private void InspectProgress()
    {
        $"Loading {(Settings.IsUIKit ? "Ui Kit" : "Element")} ".DuvoLabel(Styles.ListLabel).Nl();
        Process.DrawProgress();
        if (InfoTask.IsRunning)
        {
            $"Nodes Task:{InfoTask.Status}".DuvoLabel().Write();
            if ("Clear Info Task".DuvoLabel().Click().Nl())
            {
                // Stop cancels the token on which the request is being awaited. The new waiter
                // then drops the old task, so that its result is no longer used.
                Stop();
                InfoTask = new("");
            }
        }

        if (ImagesTask.IsRunning && "Clear Image Task".DuvoLabel().Click().Nl())
        {
            Stop();
            ImagesTask = new("");
        }

        // Null while a single download step runs, and also after one of the clear buttons above
        // has called Stop.
        if (_nodeGenerationTask is null) return;

        if (!Process.TaskCancelRequested && "Stop".DuvoLabel().ClickConfirm("CncDsgNd"))
        {
            Stop();
            // Stop has set _nodeGenerationTask to null, which the status line below would
            // dereference.
            return;
        }

        $"Status:{_nodeGenerationTask.Status}".DuvoLabel().Nl();
    }

    private void InspectOptions()
    {
        // Builds from the reply already held, without a download. If that reply is null,
        // GenerateAllNodes finds no nodes and does nothing.
        if (InfoTask.TryGetValue(out _) && "Parse".DuvoLabel(50).Click().Nl())
        {
            Process.StartDateTime = Clock.UtcNow;
            _nodeGenerationTask = GenerateAllNodes();
        }

        "Download".DuvoLabel(Styles.ListLabel).Nl();
        var tab = Settings.IsUIKit ? UiKitTab : ElementTab;
        if (Tabs(ref tab, [ElementTab, UiKitTab]).Nl()) Settings.IsUIKit = tab == UiKitTab;
        if (Settings.IsUIKit)
        {
            Settings.UiKitName = EditText("UIKit Name", NameWidth, Settings.UiKitName);
            Settings.UiKitFrameURL = EditText("UIKit Frame URL", NameWidth, Settings.UiKitFrameURL);
        }
        else
        {
            Settings.ElementName = EditText("Element Name", NameWidth, Settings.ElementName);
            Settings.ElementURL = EditText("Element URL", NameWidth, Settings.ElementURL);
        }

        if (Settings.FrameName == "") "Write some Name".DuvoLabel().WriteWarning();
        else if (Settings.Url == "") "No Url".DuvoLabel().WriteWarning();
        else InspectSteps();

        Nl();
        // The task is kept so that InspectProgress can show its status and offer to stop it.
        if ("Download and Parse".DuvoLabel().Click().Nl()) _nodeGenerationTask = DownloadAll();
    }

    private void InspectSteps()
    {
        if (!InfoTask.IsRunning && "Get Info".DuvoLabel().Click())
        {
            Process.StartDateTime = Clock.UtcNow;
            InfoTask.Set(GetNodeInfo(), InfoTask.NameForInspector);
            // The old addresses belong to the previous node tree, so they are dropped as soon as a
            // new one is requested.
            ImagesTask = new("");
        }

        // The ids of the pictures are collected from the nodes, so this step is offered only once
        // a node tree is there.
        if (!ImagesTask.IsRunning && TryGetNodes(out _) && "Get Images".DuvoLabel().Click())
        {
            Process.StartDateTime = Clock.UtcNow;
            ImagesTask.Set(GetImages(), ImagesTask.NameForInspector);
        }
    }
}

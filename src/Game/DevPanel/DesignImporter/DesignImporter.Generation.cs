namespace DesignImporter.Editor;

public sealed partial class DesignImporter
{
    private Task? _nodeGenerationTask;

    /// <summary>All three steps. A failed one does not stop the next, which then finds nothing to do.</summary>
    public async Task DownloadAll()
    {
        var stop = _run.Token;
        Process.StartDateTime = Clock.UtcNow;
        Process.TaskCancelRequested = false;
        InfoTask.Set(GetNodeInfo(), InfoTask.NameForInspector);
        while (InfoTask.IsRunning) await Wait.NextFrame;
        if (IsCancelled()) return;

        ImagesTask.Set(GetImages(), ImagesTask.NameForInspector);
        while (ImagesTask.IsRunning) await Wait.NextFrame;
        if (!IsCancelled()) await GenerateAllNodes();

        bool IsCancelled() => stop.IsCancellationRequested || Process.TaskCancelRequested;
    }

    /// <summary>Builds the objects of the nodes that were downloaded.</summary>
    public Task GenerateAllNodes()
    {
        if (!TryGetNodes(out var document)) return Task.CompletedTask;

        Process.NodesCount = GetNodesCount(document);
        Process.TaskCancelRequested = false;
        return new DesignNodeGenerator(this).GenerateNode(document, root);
    }

    private static int GetNodesCount(Node document) => document.GetCount() - 1;

    /// <summary>Ends all steps, also the request that is being waited for.</summary>
    private void Stop()
    {
        Process.TaskCancelRequested = true;
        _nodeGenerationTask = null;
        _run.Cancel();
        _run = new CancellationTokenSource();
    }
}

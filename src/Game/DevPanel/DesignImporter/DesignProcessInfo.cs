namespace DesignImporter.Editor;

/// <summary>How far the importer is. All importers of a world share it.</summary>
public sealed partial class DesignProcessInfo
{
    public static DesignProcessInfo Current => World.Local<DesignProcessInfo>();

    /// <summary>How many nodes will be generated; 0 before the first generation.</summary>
    public int NodesCount { get; set; }

    /// <summary>How many nodes have been visited.</summary>
    public int CurrentNode
    {
        get;
        set
        {
            field = value;
            if (NodesCount > 0) Progress = (float)value / NodesCount;
        }
    }

    /// <summary>What is being done.</summary>
    public string Title { get; set; } = "";

    public string Info { get; set; } = "";

    /// <summary>From 0 to 1.</summary>
    public float Progress { get; set; }

    public bool IsLoading { get; private set; }

    /// <summary>The generation ends at its next node.</summary>
    public bool TaskCancelRequested { get; set; }

    /// <summary>When the latest run was started.</summary>
    public DateTime StartDateTime { get; set; }

    public void ShowProgress(float progress)
    {
        CurrentNode = 0;
        Progress = progress;
        IsLoading = true;
    }

    public void HideProgress() => IsLoading = false;

    /// <summary>Shows the progress until the result is disposed.</summary>
    public IDisposable ShowProgressDisposable()
    {
        ShowProgress(0);
        return TwSharp.DisposableAction(HideProgress);
    }
}

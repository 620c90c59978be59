namespace Game.App.Assets;

/// <summary>The drawings of one label, and how far their download is.</summary>
public record struct AddressableDownloadLabelData(string Label)
{
    /// <summary>Whether all drawings of the label are on this machine.</summary>
    public bool IsLoaded { get; private set; }

    /// <summary>In bytes.</summary>
    public double Current { get; private set; }

    /// <summary>In whole MB.</summary>
    public double Full { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float Progress { get; private set; }

    public void SetProgress(double current, double full, float progress)
    {
        Current = current;
        Full = full;
        Progress = progress;
    }

    public void SetDone() => IsLoaded = true;
}

/// <summary>A running download as a window shows it.</summary>
public readonly record struct AddressableDownloadProgress(float Progress, string ProgressString, string Label);

using System.Collections;

namespace Game.App.Assets;

/// <summary>
/// Downloads drawings from the content server. <see cref="AssetLoader"/> then finds them by key, unless a shipped one has the same key.
/// </summary>
public sealed class AddressableRemoteDownloader
{
    private const float Mb = 1024 * 1024;

    private readonly Dictionary<string, Sprite> _sprites = [];
    private int? _currentLabel;
    private float _progress;
    private double _fullSize = 25;
    private double _downloadedSize;

    /// <summary>Whether a synchronisation has found or downloaded the drawings of all labels.</summary>
    public ReactiveProperty<bool> Loaded { get; } = new();

    public AddressableDownloadLabelData[] RemoteLabels { get; } = [new("remote_view_1")];

    /// <summary>A download fails after this many seconds without any data.</summary>
    internal double LongestSilence { get; set; } = 30;

    /// <summary>Downloads what is missing of all labels. The action also runs when a download has failed.</summary>
    public void Synchronization(Action? onComplete = null) => Coro.Run(SynchronizationAssets(onComplete));

    public IEnumerator SynchronizationAssets(Action? onComplete = null)
    {
        for (var label = 0; label < RemoteLabels.Length; label++)
        {
            if (!RemoteLabels[label].IsLoaded) yield return Download(label);
        }
        onComplete?.Invoke();
        Loaded.Value = Array.TrueForAll(RemoteLabels, label => label.IsLoaded);
    }

    public void DownloadByLabel(string label)
    {
        var index = Array.FindIndex(RemoteLabels, known => known.Label == label);
        if (index >= 0) Coro.Run(Download(index));
        else Log.Error($"There is no remote label '{label}'; use one of {string.Join(", ", RemoteLabels.Select(known => known.Label))}");
    }

    /// <summary>The label that is downloaded now, or was last.</summary>
    public AddressableDownloadLabelData GetCurrentDownloading() =>
        _currentLabel is { } label ? RemoteLabels[label] : new AddressableDownloadLabelData("");

    public float GetDownloadProgress() => _progress;

    public string GetDownloadProgressString()
    {
        var downloaded = WholeMb(_downloadedSize);
        return _fullSize > 0 ? $"{downloaded} / {_fullSize} MB" : $"{downloaded} MB";
    }

    public AddressableDownloadProgress GetProgress() => new(_progress, GetDownloadProgressString(), GetCurrentDownloading().Label);

    private static int WholeMb(double bytes) => (int)((float)bytes / Mb);

    private IEnumerator Download(int index)
    {
        var label = RemoteLabels[index].Label;
        Log.Info("Addressable start to download " + label);
        _currentLabel = index;

        var drawings = new RemoteDrawings(label, LongestSilence);
        yield return drawings.ReadCatalogue();
        if (drawings.Failure is null)
        {
            _fullSize = WholeMb(drawings.MissingBytes);
            Log.Info($"Addressable {label} download size: {_fullSize}");
            if (drawings.MissingBytes == 0) Log.Info("Addressable already to downloaded " + label);
            yield return drawings.FetchMissing(fraction => ShowProgress(index, fraction));
        }

        if (drawings.Failure is not null)
        {
            Log.Error($"The drawings of '{label}' were not downloaded: {drawings.Failure}");
            yield break;
        }

        if (_sprites.Count == 0) AssetLoader.AddSource(_sprites.GetValueOrDefault);
        foreach (var sprite in drawings.Load()) _sprites[sprite.Name] = sprite;
        RemoteLabels[index].SetDone();
    }

    private void ShowProgress(int label, float fraction)
    {
        _progress = fraction;
        _downloadedSize = (int)(_fullSize * fraction * Mb);
        RemoteLabels[label].SetProgress(_downloadedSize, _fullSize, fraction);
    }
}

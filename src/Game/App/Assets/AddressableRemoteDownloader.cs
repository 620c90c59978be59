using System.Collections;
using Game.Data.Server.Connection;

namespace Game.App.Assets;

/// <summary>
/// Downloads drawings from the content server. <see cref="AssetLoader"/> then finds them by key, unless a shipped one has the same key.
/// </summary>
public sealed class AddressableRemoteDownloader
{
    private const float Mb = 1024 * 1024;
    private const int MaxCatalogueBytes = 16 * 1024 * 1024;
    private const double SecondsBetweenSteps = 0.01;

    private readonly Dictionary<string, Sprite> _sprites = [];
    private int? _currentLabel;
    private float _progress;
    private double _fullSize = 25;
    private double _downloadedSize;

    public AddressableRemoteDownloader() => AssetLoader.AddSource(_sprites.GetValueOrDefault);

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
        var folder = Path.Combine(Device.DataFolder, "Cache", label);
        Log.Info("Addressable start to download " + label);
        _currentLabel = index;

        var server = BootstrapInstaller.instance.Config.ContentServer;
        if (SafeAddress.From(server) is null)
        {
            ReportFailure("give ContentServer an https or loopback address in the bootstrap config");
            yield break;
        }

        List<RemoteDrawing> drawings = [];
        using (var catalogue = new WebDownload($"{server}/catalogue.json", LongestSilence, MaxCatalogueBytes))
        {
            while (!catalogue.IsDone) yield return null;
            if (!Succeeds(catalogue, file => drawings = RemoteDrawing.ReadCatalogue(catalogue.Text!, label))) yield break;
        }

        var missing = drawings.FindAll(drawing => !drawing.IsIn(folder));
        var bytes = missing.Sum(drawing => (long)drawing.Size);
        _fullSize = WholeMb(bytes);
        Log.Info($"Addressable {label} download size: {_fullSize}");
        if (missing.Count == 0) Log.Info("Addressable already to downloaded " + label);

        long received = 0;
        foreach (var drawing in missing)
        {
            using var download = new WebDownload($"{server}/{drawing.FileName}", LongestSilence, drawing.Size);
            while (!download.IsDone)
            {
                ShowProgress((float)(received + download.Received) / bytes);
                yield return Wait.Seconds(SecondsBetweenSteps);
            }
            if (!Succeeds(download, file => drawing.Store(file, folder))) yield break;

            received += drawing.Size;
            ShowProgress((float)received / bytes);
        }

        foreach (var drawing in drawings) _sprites[drawing.Key] = Sprite.FromFile(drawing.Key, Path.Combine(folder, drawing.FileName));
        RemoteLabels[index].SetDone();

        bool Succeeds(WebDownload download, Action<byte[]> use)
        {
            try
            {
                use(download.Bytes ?? throw new InvalidDataException(download.Failure));
                return true;
            }
            catch (Exception exception)
            {
                ReportFailure(exception.GetBaseException().Message);
                return false;
            }
        }

        void ShowProgress(float fraction)
        {
            _progress = fraction;
            _downloadedSize = (int)(_fullSize * fraction * Mb);
            RemoteLabels[index].SetProgress(_downloadedSize, _fullSize, fraction);
        }

        void ReportFailure(string cause) => Log.Error($"The drawings of '{label}' were not downloaded: {cause}");
    }
}

/*
 * Compares the server's catalogue with the label's cache folder and downloads the difference. Run
 * ReadCatalogue first, as it fills the lists that FetchMissing and Load work on, and check Failure
 * after each routine before going on. Use turns failed calls and exceptions from reading or
 * storing into Failure. Load then makes sprites of all listed drawings, including those that were
 * here before.
 */
using System.Collections;
using Newtonsoft.Json;

namespace Game.App.Assets;

/// <summary>The drawings of one label: those in the content server's catalogue, and those on this machine.</summary>
internal sealed class RemoteDrawings(string label, double longestSilence)
{
    private const int MaxCatalogueBytes = 16 * 1024 * 1024;
    private const double SecondsBetweenSteps = 0.01;

    private readonly string _folder = Path.Combine(Device.DataFolder, "Cache", label);
    private List<RemoteDrawing> _all = [];
    private List<RemoteDrawing> _missing = [];

    /// <summary>Why the last step failed.</summary>
    public string? Failure { get; private set; }

    /// <summary>
    /// Adds as long, because a sum of int values throws once it passes about 2 GB.
    /// </summary>
    public long MissingBytes => _missing.Sum(drawing => (long)drawing.Size);

    private static string Server => BootstrapInstaller.instance.Config.ContentServer;

    /// <summary>Finds out what is missing on this machine.</summary>
    public IEnumerator ReadCatalogue()
    {
        if (SafeAddress.From(Server) is null)
        {
            Failure = "give ContentServer an https or loopback address in the bootstrap config";
            yield break;
        }

        using var download = new WebCall($"{Server}/catalogue.json", MaxCatalogueBytes, longestSilence);
        while (!download.IsDone) yield return null;
        Use(download, catalogue =>
        {
            _all = Read(catalogue.Text);
            _missing = _all.FindAll(drawing => !drawing.IsIn(_folder));
        });
    }

    /// <summary>Downloads one drawing after the other, until one fails.</summary>
    /// <param name="showProgress">Receives the downloaded part of all missing bytes, from 0 to 1.</param>
    public IEnumerator FetchMissing(Action<float> showProgress)
    {
        long received = 0;
        foreach (var drawing in _missing)
        {
            using var download = new WebCall($"{Server}/{drawing.FileName}", drawing.Size, longestSilence);
            while (!download.IsDone)
            {
                // With drawings of 300 and 100 bytes, 50 bytes into the second gives (300 + 50) /
                // 400 = 0.875.
                showProgress((float)(received + download.Received) / MissingBytes);
                yield return Wait.Seconds(SecondsBetweenSteps);
            }

            Use(download, file => drawing.Store(file.Bytes, _folder));
            // Files stored before a failure stay in the folder, so the next ReadCatalogue leaves
            // them out of the missing ones.
            if (Failure is not null) yield break;

            received += drawing.Size;
            showProgress((float)received / MissingBytes);
        }
    }

    /// <summary>
    /// The sprites are made while the result is enumerated, and again at each new enumeration.
    /// </summary>
    public IEnumerable<Sprite> Load() => _all.Select(drawing => Sprite.FromFile(drawing.Key, Path.Combine(_folder, drawing.FileName)));

    private List<RemoteDrawing> Read(string catalogue)
    {
        var labels = JsonConvert.DeserializeObject<Dictionary<string, List<RemoteDrawing>>>(catalogue);
        return labels?.GetValueOrDefault(label) ?? throw new InvalidDataException("The catalogue does not list this label.");
    }

    /// <summary>
    /// Call it once the download is done, when Reply is set. Success clears the Failure of an
    /// earlier call.
    /// </summary>
    private void Use(WebCall download, Action<WebReply> use)
    {
        Failure = download.Reply!.Failure;
        if (Failure is not null) return;

        try
        {
            use(download.Reply);
        }
        catch (Exception exception)
        {
            Failure = exception.GetBaseException().Message;
        }
    }
}

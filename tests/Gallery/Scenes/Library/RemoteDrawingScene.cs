/*
 * Downloads a drawing from a local file server and holds it halfway, so that the progress bar has
 * something to show. Build publishes the drawing and a catalogue that lists it, points the config
 * at the server and starts the synchronization. The step then lets the stalled file through, plays
 * until it is loaded and shows the picture by its key.
 */
using System.Security.Cryptography;
using System.Text;

namespace Gallery.Scenes.Library;

/// <summary>A drawing that is not part of the game is downloaded, and then shown like any other.</summary>
internal sealed class RemoteDrawingScene : Scene
{
    private const string Key = "hosts/visitor";
    private const int Size = 8 * 1024 * 1024;

    private readonly FileServer _server = new() { Stalls = ".svg" };
    private readonly AddressableService _assets = new();
    private readonly Bar _bar = new(height: Bar.Thick) { Place = Place.Centre(720, Bar.Thick) };
    private readonly Image _picture = new() { Place = Place.Centre(900, 900) };

    protected override IEnumerable<Step> Steps =>
    [
        new("arrived", () =>
        {
            _server.Stalls = null;
            FileServer.PlayUntil(World, () => _assets.RemoteDownloader.Loaded.Value);
            _server.Dispose();
            _bar.Active = false;
            _assets.LoadAsync<Sprite>(Key, loaded => _picture.Sprite = loaded.Result);
        }),
    ];

    protected override void Build()
    {
        // Trailing spaces leave the SVG readable and stretch it to 8 * 1024 * 1024 = 8388608
        // characters, the size in the catalogue. The hash is taken after the padding, because the
        // padded text is what the server sends.
        var drawing = File.ReadAllText(AssetFolder.PathOf("art/hosts/starry_eyed.svg")).PadRight(Size);
        var sum = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(drawing)));
        _server.Files[$"/{sum.ToLowerInvariant()}.svg"] = drawing;
        _server.Files["/catalogue.json"] = $$"""{"remote_view_1": [{"Key": "{{Key}}", "Size": {{Size}}, "Sha256": "{{sum}}"}]}""";
        BootstrapInstaller.instance.Config = new() { ContentServer = _server.Url };

        Show(new Box(Palette.Ink), _bar, _picture);
        _assets.SynchronizationWithRemote();
        FileServer.PlayUntil(World, () => _assets.RemoteDownloader.GetDownloadProgress() == 0.5f);
        _bar.Share = _assets.RemoteDownloader.GetProgress().Progress;
        _bar.ProgressText.Text = _assets.RemoteDownloader.GetProgress().ProgressString;
    }
}

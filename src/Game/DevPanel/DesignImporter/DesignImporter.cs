/*
 * Downloads a design's node tree and the addresses of its pictures, and keeps both for the
 * generator. GetNodeInfo must have delivered a tree before GetImages can collect the ids to ask
 * for. Both first call TryReadUrl, which fills _key and _nodeIds from the settings, and then pass
 * through Send and ReadReply. Refused or unreadable replies are logged and come back as null.
 * Waiting ends early when the token of _run is cancelled.
 */
using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;

namespace DesignImporter.Editor;

/// <summary>
/// Imports a frame of a design file in three steps: its nodes, the addresses of its rendered pictures, and the objects built from both.
/// </summary>
/// <param name="root">The parent of the generated objects.</param>
public sealed partial class DesignImporter(DesignImporterSettings settings, GameObject? root)
{
    private const string NodeIds = "node-id=";
    private const int MaxReplyBytes = 256_000_000;

    /// <summary>
    /// This and _nodeIds are set by TryReadUrl, which must succeed before an address is built from
    /// them.
    /// </summary>
    private string _key = "";
    private string _nodeIds = "";
    private EncodedJsonInspector? _infoJson;
    private EncodedJsonInspector? _imagesJson;
    /// <summary>
    /// Stop cancels this source and puts a new one in its place. A method that awaits must
    /// therefore copy the token first: reading it from here after a stop would give the new,
    /// uncancelled one.
    /// </summary>
    private CancellationTokenSource _run = new();

    /// <summary>The importer whose page was drawn last. Nodes find their components in its reply.</summary>
    public static DesignImporter? Inspected
    {
        get => World.Local<LastInspected>().Importer;
        private set => World.Local<LastInspected>().Importer = value;
    }

    public DesignImporterSettings Settings { get; } = settings;

    public LogicWrappers.TaskResultWaiter<DesignInfoReply?> InfoTask { get; private set; } = new("Nodes Info");

    public LogicWrappers.TaskResultWaiter<DesignImagesData?> ImagesTask { get; private set; } = new("Images");

    /// <summary>
    /// Null as long as no result is there, and also when the download ended with null.
    /// </summary>
    internal DesignInfoReply? Reply => InfoTask.TryGetValue(out var reply) ? reply : null;

    private static DesignProcessInfo Process => DesignProcessInfo.Current;

    public bool TryGetNodes([NotNullWhen(true)] out Node? document) => (document = Reply?.FirstBranch?.Document) is not null;

    public bool TryGetImageAddress(Node node, [NotNullWhen(true)] out string? address)
    {
        // Assigned first because the && below may skip TryGetUrl, and an out parameter must be set
        // on each path.
        address = null;
        return ImagesTask.TryGetValue(out var images) && images.TryGetUrl(node, out address);
    }

    /// <summary>Downloads the nodes. Null after a failure, which is logged.</summary>
    public async Task<DesignInfoReply?> GetNodeInfo()
    {
        // Hides the progress again on each way out, including the early returns.
        using var progress = Process.ShowProgressDisposable();
        Process.Title = "Getting Node Tree";
        if (!Settings.TryGetAccess(out var access) || !TryReadUrl()) return null;

        var address = DesignImporterApi.FilesUrl(access, _key);
        // Without ids the whole file is requested; with the ids "1-2" the address ends with
        // "/nodes?ids=1-2".
        if (_nodeIds != "") address += $"/nodes?ids={_nodeIds}";
        using var request = Send(address, access);
        Process.Info = "www Request";
        if (await ReadReply<DesignInfoReply>(request, address, json => _infoJson = json) is not { } reply) return null;

        // Such a reply is still returned and can be viewed, but TryGetNodes refuses it, so the
        // later steps do not use it.
        if (reply.FirstBranch?.Document is null) Log.Error($"The reply has no frame. Copy the link to a frame; it contains '{NodeIds}'.");
        reply.SetComponentSets();
        return reply;
    }

    /// <summary>Downloads the addresses of all pictures that no earlier call has asked for. Null if that could not begin.</summary>
    public async Task<DesignImagesData?> GetImages()
    {
        using var progress = Process.ShowProgressDisposable();
        Process.Title = "Downloading Image Addressses";
        if (!Settings.TryGetAccess(out var access) || !TryReadUrl()) return null;

        if (!TryGetNodes(out var document))
        {
            Log.Error("Get Info First");
            return null;
        }

        var stop = _run.Token;
        var images = new DesignImagesData();
        // All addresses are gathered before the first request, so that the progress knows the
        // total. The loop ends when CollectRenderIds adds no more ids, so it relies on that method
        // not handing out the same id again.
        var batches = new List<string>();
        while (TryGetNewImagesUrl(access, document, out var address)) batches.Add(address);
        for (var processed = 0; processed < batches.Count && !stop.IsCancellationRequested; processed++)
        {
            using var request = Send(batches[processed], access);
            Process.Info = $"Image Info batch {processed + 1}/{batches.Count}";
            // Counts finished batches: while the third of four is loading, this is 2 / 4 = 0.5.
            Process.Progress = (float)processed / batches.Count;
            var reply = await ReadReply<DesignImagesData>(request, batches[processed], json => _imagesJson = json);
            if (reply is { Images.Count: 0 }) Log.Error($"Zero images Found after deserialization of: {request.Reply?.Text}");
            // A failed or empty batch does not end the loop. The pictures of the others are kept,
            // and Err tells that the set is incomplete; an earlier message in it is not
            // overwritten.
            if (reply is { Images.Count: > 0 }) images.Add(reply);
            else images.Err ??= "Some addresses are missing";
        }

        return images;
    }

    /// <summary>Waits for a request, or until the user stops the import.</summary>
    internal async Task Finish(WebCall request)
    {
        var stop = _run.Token;
        while (!request.IsDone && !stop.IsCancellationRequested) await Wait.NextFrame;
    }

    /// <summary>
    /// Takes a function instead of a finished message because an HttpRequestMessage cannot be sent
    /// twice.
    /// </summary>
    private static WebCall Send(string address, DesignAccess access) => new(() =>
    {
        var request = new HttpRequestMessage(HttpMethod.Get, address);
        request.Headers.TryAddWithoutValidation("Authorization", $"Bearer {access.Token}");
        return request;
    }, MaxReplyBytes);

    /// <summary>Splits the address of the current mode, which ends with the file's key, its title and the ids of the nodes.</summary>
    private bool TryReadUrl()
    {
        var parts = Settings.Url.Split('/');
        // Needs at least two parts, the last but one not empty: ".../KEY/Title?node-id=1-2" gives
        // "KEY" and "Title?node-id=1-2".
        if (parts is not [.., { Length: > 0 } key, var last])
        {
            Log.Error($"'{Settings.Url.HideValues()}' is no address of a frame; copy the link to it from the design tool.");
            return false;
        }

        _key = key;
        // The ids may be the first parameter or a later one. IndexOf gives -1 for the form that is
        // absent, so Max picks the one found. In "Title?node-id=1-2" that is 5; skipping the mark
        // and the 8 characters of NodeIds starts the ids at 14, which leaves "1-2".
        var ids = Math.Max(last.IndexOf($"?{NodeIds}", StringComparison.Ordinal), last.IndexOf($"&{NodeIds}", StringComparison.Ordinal));
        _nodeIds = ids < 0 ? "" : last[(ids + 1 + NodeIds.Length)..];
        return true;
    }

    /// <summary>
    /// The address is built even from an empty list, so it may be used only if the result is true.
    /// </summary>
    private bool TryGetNewImagesUrl(DesignAccess access, Node document, out string address)
    {
        var ids = new List<string>();
        document.CollectRenderIds(ids);
        address = DesignImporterApi.ImagesUrl(access, _key, ids);
        return ids.Count > 0;
    }

    /// <summary>
    /// Returns null after a stop, a failed request or unreadable JSON. The caller's keepText runs
    /// on a pool thread, not on the caller's.
    /// </summary>
    private async Task<T?> ReadReply<T>(WebCall request, string address, Action<EncodedJsonInspector> keepText) where T : class
    {
        await Finish(request);
        // Finish also returns after a stop, when there may be no reply yet. That is no error, so
        // nothing is logged.
        if (request.Reply is not { } reply) return null;

        if (reply.Failure is not null)
        {
            var remedy = reply.Status is 401 or 403 ? "\nThe token may have expired: authenticate again." : "";
            Log.Error($"This is Wrong: {address.HideValues()}\n{reply.Failure}{remedy}");
            return null;
        }

        try
        {
            // A large reply takes a while, in which the window must answer.
            return await Task.Run(() =>
            {
                // Comes before the parsing, so that the text of a reply that cannot be read can
                // still be inspected.
                keepText(new EncodedJsonInspector(reply.Text));
                return DesignJson.Read<T>(reply.Text);
            });
        }
        catch (JsonException exception)
        {
            Log.Error($"The reply cannot be read, so it is not used. {exception.Message}");
            return null;
        }
    }

    private sealed class LastInspected
    {
        public DesignImporter? Importer { get; set; }
    }
}

/*
 * Gets a node's picture from the store or from the design tool. LoadAndSaveImage works out the
 * path, downloads, writes the file and then reads the sprite back from it, while TryLoadSprite
 * only reads. SetComponentSets has to run before either, since the path of a component may contain
 * its set's name.
 */
using System.Diagnostics.CodeAnalysis;

namespace DesignImporter.Editor;

public sealed partial class Node
{
    private const int MaxPictureBytes = 64_000_000;

    /// <summary>The picture that an earlier import has stored.</summary>
    public bool TryLoadSprite(DesignImporter importer, [NotNullWhen(true)] out Sprite? sprite)
    {
        sprite = TryGetAssetsPath(importer, out var path) ? DesignSpriteUtils.GetAsset(path) : null;
        return sprite is not null;
    }

    /// <summary>Downloads the picture and stores it. When that fails, the stored one stays, and is the result.</summary>
    public async Task<Sprite?> LoadAndSaveImage(DesignImporter importer)
    {
        if (!TryGetAssetsPath(importer, out var path)) return null;

        if (await DownloadImage(importer) is { } texture)
        {
            try
            {
                // The write has to be finished before GetAsset looks at the file below.
                await DesignSpriteUtils.SaveTexture(texture, path);
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or NotSupportedException)
            {
                Log.Error($"The picture of '{GetReadOnlyName()}' was not stored: {exception.Message}");
            }
        }

        // Read from the file and not made from the texture, so that nodes with the same path can
        // share one sprite, and a failed download still yields the earlier picture.
        var sprite = DesignSpriteUtils.GetAsset(path);
        if (sprite is null && !DesignProcessInfo.Current.TaskCancelRequested) Log.Error("Texture for is null");
        return sprite;
    }

    public async Task<Texture?> DownloadImage(DesignImporter importer)
    {
        if (!importer.TryGetImageAddress(this, out var address))
        {
            Log.Error($"Cached URL for Node {GetReadOnlyName()} not found");
            return null;
        }

        if (!address.Contains("http", StringComparison.Ordinal)) return null;

        // The address comes from the reply. A local one is only expected from a local server.
        var isLocal = SafeAddress.From(importer.Settings.Access.ApiHost) is { IsLoopback: true };
        // Plain http passes only while ApiHost is a loopback address.
        if (SafeAddress.From(address) is not { } uri || (uri.Scheme != Uri.UriSchemeHttps && !isLocal))
        {
            Log.Error($"The picture of '{GetReadOnlyName()}' is not downloaded; this is not an https address: {address.HideValues()}");
            return null;
        }

        DesignProcessInfo.Current.Info = $"Loading texture: {GetReadOnlyName()}";
        using var request = new WebCall(address, MaxPictureBytes);
        await importer.Finish(request);
        // No message here: LoadAndSaveImage logs a missing sprite itself, unless the task was
        // cancelled.
        if (request.Reply is not { } reply) return null;

        if (reply.Failure is not null)
        {
            Log.Error($"The picture of '{GetReadOnlyName()}' was not downloaded: {reply.Failure}");
            return null;
        }

        try
        {
            // Decoded on a worker, so that a large picture does not hold up the caller's thread.
            return await Task.Run(() => Png.Read(reply.Bytes, Name ?? ""));
        }
        catch (InvalidDataException exception)
        {
            Log.Error($"The picture of '{GetReadOnlyName()}' is of no use. {exception.Message}");
            return null;
        }
    }

    private bool TryGetAssetsPath(DesignImporter importer, [NotNullWhen(true)] out string? path)
    {
        path = null;
        // A node without a component whose name has no "/" ends here, without a message.
        if (!TryGetFullAssetsPathPath(out var relativePath)) return false;

        // The relative path comes from names in the design. "Icons/Star" passes; "../Star" may
        // lead out of the folder and "Icons/" names no file, so such names are refused.
        if (DesignSpriteUtils.IsWithin(importer.Settings.GenerateAssetsPath(""), relativePath))
        {
            path = importer.Settings.GenerateAssetsPath(relativePath);
            return true;
        }

        Log.Error($"The picture of '{GetReadOnlyName()}' cannot be stored under its name; rename it in the design.");
        return false;
    }
}

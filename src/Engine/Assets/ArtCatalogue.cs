/*
 * Resolves keys to sprites and atlases through two tables, the files on disk and the aliases of
 * keys.json, both filled once when the class is first used. AssetFolder.Root must be settled
 * before then, because the index keeps the paths it found. FindSprite and Merge both go through
 * FilesOf and share one cache, so a key gives the same Sprite again.
 */
using System.Collections.Concurrent;
using System.Text.Json;

namespace Engine.Assets;

/// <summary>
/// Finds drawings by key. A key is a path below assets/art or an entry of keys.json, which names a path, a list of paths
/// (layers of one picture) or a folder (an atlas).
/// </summary>
internal static class ArtCatalogue
{
    private static readonly Dictionary<string, string> Files = AssetFolder.Index("art", ".svg");
    private static readonly Dictionary<string, string[]> Aliases = ReadAliases();
    private static readonly ConcurrentDictionary<string, Sprite> Sprites = new();

    public static IEnumerable<string> Keys => Files.Keys.Concat(Aliases.Keys.Where(key => !IsFolder(Aliases[key][0])));

    public static Sprite? FindSprite(string key)
    {
        if (Sprites.TryGetValue(key, out var known)) return known;
        return FilesOf(key) is { } files ? Sprites.GetOrAdd(key, new Sprite(key, new SvgDrawing(files))) : null;
    }

    public static Sprite? Merge(string[] keys)
    {
        var layers = keys.Select(FilesOf).ToArray();
        if (layers.Length == 0 || layers.Contains(null)) return null;
        // Order counts: "a+b" and "b+a" are separate entries, with the first key drawn at the
        // bottom.
        return Sprites.GetOrAdd(string.Join('+', keys), name => new Sprite(name, new SvgDrawing([.. layers.SelectMany(files => files!)])));
    }

    public static SpriteAtlas? FindAtlas(string key)
    {
        var folder = Aliases.TryGetValue(key, out var paths) ? paths[0] : key;
        // Aliases such as "Shop/coin" are enough for an atlas "Shop" without a folder.
        return IsFolder(folder) || HasEntriesBelow(Aliases.Keys, key) ? new SpriteAtlas(key, folder) : null;
    }

    private static bool IsFolder(string path) => HasEntriesBelow(Files.Keys, path);

    private static bool HasEntriesBelow(IEnumerable<string> keys, string folder)
    {
        // The slash keeps "ui" from matching "uix/a".
        var prefix = folder + "/";
        return keys.Any(key => key.StartsWith(prefix, StringComparison.Ordinal));
    }

    private static string[]? FilesOf(string key)
    {
        // Aliases are followed one step only: their paths must be indexed files, and one missing
        // path fails the whole key.
        var paths = Aliases.GetValueOrDefault(key) ?? [key];
        return paths.All(Files.ContainsKey) ? [.. paths.Select(path => Files[path])] : null;
    }

    private static Dictionary<string, string[]> ReadAliases()
    {
        try
        {
            using var table = JsonDocument.Parse(File.ReadAllBytes(AssetFolder.PathOf("art/keys.json")));
            // A repeated name makes ToDictionary throw, which drops the whole table.
            return table.RootElement.EnumerateObject().ToDictionary(entry => entry.Name, entry => PathsIn(entry.Value));
        }
        catch (Exception exception) when (exception
            is IOException or UnauthorizedAccessException or JsonException or ArgumentException or InvalidOperationException)
        {
            Log.Error($"art/keys.json cannot be read, so pictures are found by their paths only: {exception.Message}");
            return [];
        }
    }

    /// <summary>
    /// Never returns an empty array, because Keys and FindAtlas read the first path; an empty list
    /// becomes the text "[]".
    /// </summary>
    private static string[] PathsIn(JsonElement value) =>
        value.ValueKind == JsonValueKind.Array && value.GetArrayLength() > 0
            ? [.. value.EnumerateArray().Select(layer => layer.ToString())]
            : [value.ToString()];
}

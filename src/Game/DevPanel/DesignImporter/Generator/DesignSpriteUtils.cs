namespace DesignImporter.Editor;

/// <summary>
/// The imported pictures: PNG files beside the source code, not among the assets, so that they are not shipped. Without an editor there
/// are none. Paths have no extension.
/// </summary>
public static class DesignSpriteUtils
{
    public const string FORMAT = ".png";

    private const string FolderName = "design";

    private static string Folder => Path.Combine(TwFile.OutsideOfAssetsFolder, FolderName);

    private static bool HasStore => World.Current.Options.HasEditor;

    /// <summary>All images with the same picture share one sprite, which is unloaded with the last <see cref="DesignImage"/>.</summary>
    public static Sprite? GetAsset(string assetsPath)
    {
        var file = new FileInfo(FileOf(assetsPath));
        if (!HasStore || !file.Exists) return null;

        var known = World.Local<LoadedSprites>().ByPath;
        if (known.TryGetValue(file.FullName, out var loaded) && loaded.ChangedAt == file.LastWriteTimeUtc) return loaded.Sprite;

        var sprite = Log.Guard(
            () => new Sprite(Png.Read(File.ReadAllBytes(file.FullName), Path.GetFileName(assetsPath))), otherwise: null, file);
        known[file.FullName] = (sprite, file.LastWriteTimeUtc);
        return sprite;
    }

    internal static void AddImage(Sprite sprite)
    {
        var images = World.Local<LoadedSprites>().ImagesBySprite;
        images[sprite] = images.GetValueOrDefault(sprite) + 1;
    }

    internal static void RemoveImage(Sprite sprite)
    {
        var loaded = World.Local<LoadedSprites>();
        loaded.ImagesBySprite[sprite]--;
        if (loaded.ImagesBySprite[sprite] > 0) return;

        loaded.ImagesBySprite.Remove(sprite);
        foreach (var path in loaded.ByPath.Keys.Where(path => loaded.ByPath[path].Sprite == sprite)) loaded.ByPath.Remove(path);
        sprite.Texture?.Dispose();
    }

    /// <summary>Writes the file on a worker.</summary>
    public static Task SaveTexture(Texture texture, string assetsPath) =>
        HasStore ? Task.Run(() => SafeFile.Write(FileOf(assetsPath), texture.WritePng)) : Task.CompletedTask;

    /// <summary>Whether a path that comes from a design is one of a file in that folder.</summary>
    public static bool IsWithin(string folder, string relativePath)
    {
        var names = relativePath.Split(Path.DirectorySeparatorChar, Path.AltDirectorySeparatorChar);
        if (names.Any(static name => name.IndexOfAny(Path.GetInvalidFileNameChars()) >= 0)) return false;
        if (names[^1] == "") return false;

        var root = Path.GetFullPath(Path.Combine(Folder, folder)) + Path.DirectorySeparatorChar;
        return Path.GetFullPath(Path.Combine(root, relativePath)).StartsWith(root, StringComparison.Ordinal);
    }

    private static string FileOf(string assetsPath) => Path.Combine(Folder, assetsPath + FORMAT);

    private sealed class LoadedSprites
    {
        public Dictionary<string, (Sprite? Sprite, DateTime ChangedAt)> ByPath { get; } = [];

        public Dictionary<Sprite, int> ImagesBySprite { get; } = [];
    }
}

namespace Engine.Assets;

/// <summary>The folder of tables, pictures, shaders and sounds, which the build puts beside every program.</summary>
public static class AssetFolder
{
    public static string Root { get; } = Path.Combine(AppContext.BaseDirectory, "assets");

    public static string PathOf(string relativePath) => Path.Combine(Root, relativePath);

    /// <summary>
    /// The files in a folder and its subfolders. A file's key is its path in the folder, with slashes and without the extension.
    /// </summary>
    internal static Dictionary<string, string> Index(string folder, string extension)
    {
        var root = PathOf(folder);
        var files = Directory.Exists(root) ? Directory.EnumerateFiles(root, "*" + extension, SearchOption.AllDirectories) : [];
        return files.ToDictionary(file => file[(root.Length + 1)..^extension.Length].Replace('\\', '/'));
    }
}

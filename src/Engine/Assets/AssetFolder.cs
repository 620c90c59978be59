namespace Engine.Assets;

/// <summary>The folder of tables, pictures, shaders and sounds, which the build puts beside every program.</summary>
public static class AssetFolder
{
    public static string Root { get; } = Path.Combine(AppContext.BaseDirectory, "assets");

    public static string PathOf(string relativePath) => Path.Combine(Root, relativePath);

    /// <summary>The files below a folder by their keys: the path from that folder, with slashes and without the ending.</summary>
    internal static Dictionary<string, string> Index(string folder, string ending)
    {
        var root = PathOf(folder);
        var files = Directory.Exists(root) ? Directory.EnumerateFiles(root, "*" + ending, SearchOption.AllDirectories) : [];
        return files.ToDictionary(file => file[(root.Length + 1)..^ending.Length].Replace('\\', '/'));
    }
}

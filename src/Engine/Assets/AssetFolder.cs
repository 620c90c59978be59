namespace Engine.Assets;

/// <summary>
/// The folder of tables, pictures, shaders and sounds. The build puts a copy beside every program; the tool mode works on the original.
/// </summary>
public static class AssetFolder
{
    private const string FolderName = "assets";

    public static string Root { get; private set; } = Path.Combine(AppContext.BaseDirectory, FolderName);

    public static string PathOf(string relativePath) => Path.Combine(Root, relativePath);

    /// <summary>Makes this process use the original folder. Only works before anything was loaded.</summary>
    /// <returns>False when the program does not lie in a checkout.</returns>
    internal static bool TryUseOriginal()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            var assets = Path.Combine(folder.FullName, FolderName);
            if (!Directory.Exists(assets) || !Directory.Exists(Path.Combine(folder.FullName, "src"))) continue;

            Root = assets;
            return true;
        }

        return false;
    }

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

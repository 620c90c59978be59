namespace Tarnwick.Utils;

public static partial class TwFile
{
    /// <summary>Lists the content of folders and opens folders in the system's file manager.</summary>
    public static class Explorer
    {
        /// <summary>The names of the files without their extensions. A missing folder throws.</summary>
        public static List<string> GetFileNamesFrom(string fullPath) => [.. Directory.GetFiles(fullPath).Select(NameWithoutExtension)];

        public static List<string> GetFileNamesFromPersistentFolder(string subPath) =>
            GetFileNamesFrom(Path.Combine(PersistentPath, subPath));

        public static List<string> GetFolderNamesFrom(string fullPath) =>
            Directory.Exists(fullPath) ? [.. Directory.GetDirectories(fullPath).Select(folder => Path.GetFileName(folder))] : [];

        public static List<string> GetFolderNamesFromPersistentFolder(string subPath) =>
            GetFolderNamesFrom(Path.Combine(PersistentPath, subPath));

        /// <summary>Opens an existing folder. Refuses anything else, because the system would run a file.</summary>
        public static void OpenPath(string path) => Device.OpenFolder(path);

        public static void OpenPersistentFolder(string folder = "") => OpenPath(Path.Combine(PersistentPath, folder));

        /// <summary>Opens an http, https or mailto address and refuses any other.</summary>
        public static void OpenUrl(string url) => Device.OpenUrl(url);

        private static string NameWithoutExtension(string path) =>
            Path.GetFileNameWithoutExtension(path) is { Length: > 0 } name ? name : Path.GetFileName(path);
    }
}

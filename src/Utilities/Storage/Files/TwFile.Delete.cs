namespace Tarnwick.Utils;

public static partial class TwFile
{
    /// <summary>Removes files and folders.</summary>
    public static class Delete
    {
        /// <summary>In the player's data folder.</summary>
        public static class InPersistentFolder
        {
            /// <summary>True when there was a file to delete.</summary>
            public static bool FileTry(RelativeLocation location)
            {
                var path = location.PathUnder(PersistentPath);
                if (!File.Exists(path)) return false;

                File.Delete(path);
                return true;
            }

            public static bool FileTry(string subPath, string fileName, bool asBytes = DEFAULT_IS_BINARY) =>
                FileTry(new RelativeLocation(subPath, fileName, asBytes));

            public static void DeleteDirectory(RelativeLocation location, bool deleteSubdirectories) =>
                DeleteDirectory(location.FolderName, deleteSubdirectories);

            /// <summary>Deletes a folder below the persistent one; never that folder itself or anything outside it.</summary>
            public static void DeleteDirectory(string subPath, bool deleteSubdirectories)
            {
                var root = Path.GetFullPath(PersistentPath);
                var folder = Path.GetFullPath(subPath, root);
                var relative = Path.GetRelativePath(root, folder);
                if (Path.IsPathRooted(relative) || relative.Split(Path.DirectorySeparatorChar)[0] is "." or "..")
                    Log.Error($"\"{subPath}\" was not deleted: name a folder below {root}");
                else if (Directory.Exists(folder))
                    Directory.Delete(folder, deleteSubdirectories);
            }
        }
    }
}

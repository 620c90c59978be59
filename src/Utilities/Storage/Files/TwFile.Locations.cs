namespace Tarnwick.Utils;

/// <summary>All reading and writing of files.</summary>
public static partial class TwFile
{
    public const string TEXT_FILE_TYPE = ".txt";
    public const string BYTES_FILE_TYPE = ".bytes";
    public const bool DEFAULT_IS_BINARY = false;

    private const string ResourcesFolder = "Resources";

    /// <summary>The roots that a file may lie under.</summary>
    public enum LocationEnum { PersistantPath, Resources, Assets }

    /// <summary>The folder that holds the assets folder.</summary>
    public static string OutsideOfAssetsFolder => Path.GetDirectoryName(AssetsPath)!;

    private static string AssetsPath => AssetFolder.Root;

    private static string PersistentPath => Device.DataFolder;

    /// <summary>A file named by its folder below the persistent data folder and its name without extension.</summary>
    public class RelativeLocation(string folderName, string? fileName, bool asBytes = DEFAULT_IS_BINARY)
    {
        public string FolderName { get; } = folderName;

        public string? FileName { get; } = fileName;

        public bool AsBytes { get; } = asBytes;

        public string Extension => AsBytes ? BYTES_FILE_TYPE : TEXT_FILE_TYPE;

        internal string PathUnder(string root) => Path.Combine(root, FolderName, FileName + Extension);
    }

    /// <summary>A file together with the root that it lies under.</summary>
    public sealed class Location(LocationEnum location, string folderName, string? fileName, bool asBytes = DEFAULT_IS_BINARY)
        : RelativeLocation(folderName, fileName, asBytes)
    {
        public LocationEnum LocationEnum { get; } = location;

        public bool TrySaveJson(object obj) => IsPersistent("Try Save Json") && Save.ToPersistentPath.JsonTry(obj, this);

        public bool TryOverrideFromJson<T>(ref T target) =>
            IsPersistent("Try Load Json") && Load.FromPersistentPath.TryOverrideFromJson(this, ref target);

        private bool IsPersistent(string context)
        {
            if (LocationEnum == LocationEnum.PersistantPath) return true;

            Log.Error(TwLog.CaseNotImplemented(LocationEnum, context));
            return false;
        }
    }
}

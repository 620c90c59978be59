using System.Diagnostics.CodeAnalysis;

namespace Tarnwick.Utils;

public static partial class TwFile
{
    /// <summary>Reads texts, and objects stored as JSON.</summary>
    public static class Load
    {
        /// <summary>A text shipped in the resources folder of the assets; null when it is missing or unreadable.</summary>
        public static string? FromResources(string insideResourceFolder, string name, bool asBytes = DEFAULT_IS_BINARY)
        {
            var path = new RelativeLocation(insideResourceFolder, name, asBytes).PathUnder(Path.Combine(AssetsPath, ResourcesFolder));
            return Log.Guard(() => ReadIfExists(path, asBytes), otherwise: null, path);
        }

        /// <summary>The text of a <see cref="TextAsset"/>, read in the form that its ending tells; null for anything else.</summary>
        public static string? TryLoadAsTextAsset(object? engineObject) =>
            engineObject is TextAsset asset ? ReadIfExists(asset.Path, asset.IsBytes) : null;

        private static string? ReadIfExists(string path, bool asBytes)
        {
            if (!File.Exists(path)) return null;
            return asBytes ? BinaryText.Read(File.ReadAllBytes(path)) : File.ReadAllText(path);
        }

        /// <summary>A missing file is no error here; a file that cannot be read throws.</summary>
        public static class FromPersistentPath
        {
            public static string FullPath(RelativeLocation location) => location.PathUnder(PersistentPath);

            public static string? String(RelativeLocation location) => ReadIfExists(FullPath(location), location.AsBytes);

            public static string? String(string subPath, string filename, bool asBytes = DEFAULT_IS_BINARY) =>
                String(new RelativeLocation(subPath, filename, asBytes));

            public static bool StringTry(RelativeLocation location, [NotNullWhen(true)] out string? text)
            {
                text = String(location);
                return text is not null;
            }

            public static bool StringTry(
                string subPath, string filename, [NotNullWhen(true)] out string? text, bool asBytes = DEFAULT_IS_BINARY) =>
                StringTry(new RelativeLocation(subPath, filename, asBytes), out text);

            /// <summary>False when there is no file. For an empty file it returns true and a default result; bad JSON throws.</summary>
            public static bool JsonTry<T>(RelativeLocation location, out T? result)
            {
                var found = StringTry(location, out var text);
                result = text.IsNullOrEmpty() ? default : PlainJson.FromJson<T>(text);
                return found;
            }

            /// <summary>Overwrites the fields that the file contains. A missing or bad file leaves the target unchanged.</summary>
            public static bool TryOverrideFromJson<T>(RelativeLocation location, ref T target)
            {
                if (!StringTry(location, out var text)) return false;
                if (text.Length == 0) return true;

                object? boxed = target;
                var overwritten = Log.Guard(() =>
                {
                    ArgumentNullException.ThrowIfNull(boxed, nameof(target));

                    // Parsed once before, because text that fails half-way must not leave the target half overwritten.
                    PlainJson.FromJson(text, boxed.GetType());
                    PlainJson.Overwrite(text, boxed);
                });
                if (overwritten) target = (T)boxed!;
                return overwritten;
            }

            public static bool TryOverrideFromJson<T>(string subPath, string filename, ref T target, bool asBytes = DEFAULT_IS_BINARY) =>
                TryOverrideFromJson(new RelativeLocation(subPath, filename, asBytes), ref target);
        }
    }
}

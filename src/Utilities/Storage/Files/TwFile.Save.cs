/*
 * Builds a file's path from a root folder, a subfolder and a name, and hands path and content to
 * SafeFile. Texts for either root meet in WriteText, which picks plain text or BinaryText by the
 * flag in their RelativeLocation; textures are streamed as PNG instead. JsonTry turns an object
 * into JSON first and does so under Log.Guard, while the other methods have no guard of their own,
 * so exceptions reach their caller.
 */
namespace Tarnwick.Utils;

public static partial class TwFile
{
    /// <summary>Writes files atomically: after a crash a file has either its old or its new content.</summary>
    public static class Save
    {
        public static void ToAssets(string path, string filename, string data, bool asBytes = DEFAULT_IS_BINARY) =>
            WriteText(AssetsPath, new RelativeLocation(path, filename, asBytes), data);

        /// <summary>
        /// insideResPath must be relative, because Path.Combine drops all parts before a rooted
        /// one.
        /// </summary>
        public static void ToResources(
            string resFolderPath, string insideResPath, string filename, string data, bool asBytes = DEFAULT_IS_BINARY) =>
            ToAssets(Path.Combine(resFolderPath, ResourcesFolder, insideResPath), filename, data, asBytes);

        /// <summary>
        /// Adds the extension itself: "Icon" becomes Icon.png, and "Icon.png" would become
        /// Icon.png.png.
        /// </summary>
        public static void TextureToAssetsFolder(string subFolder, string fileName, Texture texture) =>
            SafeFile.Write(Path.Combine(AssetsPath, subFolder, fileName + ".png"), texture.WritePng);

        /// <summary>Writes a PNG, whatever the extension says.</summary>
        /// <returns>The file's path.</returns>
        public static string TextureOutsideAssetsFolder(string subFolder, string fileName, string extension, Texture texture)
        {
            // The extension is appended as it is, so it must bring its dot: "Shot" and ".png" give
            // Shot.png.
            var path = Path.Combine(OutsideOfAssetsFolder, subFolder, fileName + extension);
            SafeFile.Write(path, texture.WritePng);
            return path;
        }

        private static void WriteText(string root, RelativeLocation location, string data)
        {
            var path = location.PathUnder(root);
            if (location.AsBytes) SafeFile.Write(path, stream => BinaryText.Write(stream, data));
            else SafeFile.Write(path, data);
        }

        /// <summary>Into the player's data folder.</summary>
        public static class ToPersistentPath
        {
            public static void String(RelativeLocation location, string data) => WriteText(PersistentPath, location, data);

            public static void String(string subPath, string fileName, string data, bool asBytes = DEFAULT_IS_BINARY) =>
                String(new RelativeLocation(subPath, fileName, asBytes), data);

            /// <summary>Saves the object as compact JSON; logs a failure and returns false.</summary>
            public static bool JsonTry(object obj, RelativeLocation location) => Log.Guard(() => String(location, PlainJson.ToJson(obj)));

            public static bool JsonTry(object obj, string folderName, string filename, bool asBytes = DEFAULT_IS_BINARY) =>
                JsonTry(obj, new RelativeLocation(folderName, filename, asBytes));
        }
    }
}

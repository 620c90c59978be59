using System.Text;

namespace Engine.Platform;

/// <summary>
/// Writes a temporary file, flushes it and renames it. If the program is killed meanwhile, the old or the new file is left, complete.
/// </summary>
public static class SafeFile
{
    private const int MaxReplaceAttempts = 10;
    private const int MillisecondsBetweenAttempts = 100;

    public static void Write(string path, string text) => Write(path, stream => stream.Write(Encoding.UTF8.GetBytes(text)));

    /// <param name="keepOldAs">The path to which the replaced file is moved, as a backup.</param>
    /// <param name="isSecret">Only the user who runs the program can read the file.</param>
    public static void Write(string path, Action<Stream> write, string? keepOldAs = null, bool isSecret = false)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var draft = path + ".tmp";
        try
        {
            var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };

            // On Windows, the folders of a user are closed to others.
            if (isSecret && !OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            using (var stream = new FileStream(draft, options))
            {
                write(stream);
                stream.Flush(flushToDisk: true);
            }

            Replace(draft, path, keepOldAs);
        }
        finally
        {
            if (File.Exists(draft)) File.Delete(draft);
        }
    }

    // On Windows a file cannot be replaced while another program reads it, which usually takes only a moment.
    private static void Replace(string draft, string path, string? keepOldAs)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                // A failed attempt may already have renamed the old file, and File.Replace needs one.
                if (keepOldAs is null || !File.Exists(path)) File.Move(draft, path, overwrite: true);
                else File.Replace(draft, path, keepOldAs, ignoreMetadataErrors: true);
                return;
            }
            catch (Exception exception) when (attempt < MaxReplaceAttempts && exception is IOException or UnauthorizedAccessException)
            {
                Thread.Sleep(MillisecondsBetweenAttempts);
            }
        }
    }
}

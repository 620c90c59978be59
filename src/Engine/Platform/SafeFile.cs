using System.Text;

namespace Engine.Platform;

/// <summary>Writes beside the file, flushes and renames: cut off at any point, the old or the new file remains, whole.</summary>
public static class SafeFile
{
    public static void Write(string path, string text) => Write(path, stream => stream.Write(Encoding.UTF8.GetBytes(text)));

    /// <param name="keepOldAs">A second name under which the file that is replaced lives on.</param>
    public static void Write(string path, Action<Stream> write, string? keepOldAs = null)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var draft = path + ".tmp";
        try
        {
            using (var stream = new FileStream(draft, FileMode.Create, FileAccess.Write))
            {
                write(stream);
                stream.Flush(flushToDisk: true);
            }

            if (keepOldAs is null) File.Move(draft, path, overwrite: true);
            else File.Replace(draft, path, keepOldAs);
        }
        finally
        {
            if (File.Exists(draft)) File.Delete(draft);
        }
    }
}

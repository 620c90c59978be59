using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Engine.Platform;

/// <summary>
/// Waits until the content of a file or folder is on the disk. On Linux, <see cref="FileStream.Flush(bool)"/> hides a failure, and the
/// system reports it only once, so this calls the system directly.
/// </summary>
internal static partial class DiskSync
{
    private const int Interrupted = 4;
    private const int MacFullSync = 51;
    private const int LinuxCloseOnExec = 0x80000, MacCloseOnExec = 0x1000000;

    /// <exception cref="IOException">The content has not reached the disk.</exception>
    public static void Flush(FileStream file)
    {
        if (OperatingSystem.IsWindows())
        {
            file.Flush(flushToDisk: true);
            return;
        }

        file.Flush();
        var error = SyncOnUnix(file.SafeFileHandle);
        if (error != 0 && !IsUnsupported(error)) throw new IOException($"{Marshal.GetPInvokeErrorMessage(error)}: '{file.Name}'", error);
    }

    /// <summary>
    /// Call it when a file in the folder was replaced; otherwise a power cut can bring back the old one. A failure is only logged, because
    /// the new file is in its place. Windows has no such call.
    /// </summary>
    public static void FlushFolder(string path)
    {
        if (OperatingSystem.IsWindows()) return;

        using var folder = Open(path, OperatingSystem.IsMacOS() ? MacCloseOnExec : LinuxCloseOnExec);
        var error = folder.IsInvalid ? Marshal.GetLastPInvokeError() : SyncOnUnix(folder);
        if (error != 0 && !IsUnsupported(error))
            Log.Warning($"After a power cut, the last changes in '{path}' may be missing: {Marshal.GetPInvokeErrorMessage(error)}");
    }

    private static int SyncOnUnix(SafeFileHandle file)
    {
        if (!OperatingSystem.IsMacOS()) return ErrorOf(() => Sync(file));

        // A plain sync may leave the content in the cache of the disk, but some file systems offer no other.
        var error = ErrorOf(() => Control(file, MacFullSync));
        return IsUnsupported(error) ? ErrorOf(() => Sync(file)) : error;
    }

    private static int ErrorOf(Func<int> call)
    {
        while (call() != 0)
        {
            if (Marshal.GetLastPInvokeError() is var error and not Interrupted) return error;
        }

        return 0;
    }

    // Some file systems have nothing to sync.
    private static bool IsUnsupported(int error)
    {
        const int NotForThisFile = 25, InvalidArgument = 22, ReadOnly = 30, NotSupportedOnMac = 45, NotSupportedOnLinux = 95;
        return error is NotForThisFile or InvalidArgument or ReadOnly or NotSupportedOnMac or NotSupportedOnLinux;
    }

    [LibraryImport("libc", EntryPoint = "open", SetLastError = true, StringMarshalling = StringMarshalling.Utf8)]
    private static partial SafeFileHandle Open(string path, int flags);

    [LibraryImport("libc", EntryPoint = "fsync", SetLastError = true)]
    private static partial int Sync(SafeFileHandle file);

    [LibraryImport("libc", EntryPoint = "fcntl", SetLastError = true)]
    private static partial int Control(SafeFileHandle file, int command);
}

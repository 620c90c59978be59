namespace Engine.Hosting;

/// <summary>
/// Prevents two running copies of the program from writing to the same data folder. The system releases it when the process ends.
/// </summary>
internal sealed class DataFolderLock : IDisposable
{
    private readonly Lock _claiming = new();
    private readonly string _path;
    private readonly DateTime _started = DateTime.UtcNow;
    private DateTime _expectedTime;
    private FileStream? _file;

    /// <exception cref="HostException">The folder is in use, or does not exist and cannot be created.</exception>
    public DataFolderLock(string folder)
    {
        _path = Path.Combine(folder, "running.lock");
        try
        {
            _expectedTime = File.GetLastWriteTimeUtc(_path);
            Take();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            if (IsInUse(exception)) throw new HostException($"The game is already running with the data folder {folder}.");
            if (!Directory.Exists(folder))
                throw new HostException($"The data folder {folder} cannot be used; name another with --data. {exception.Message}");

            // On a read-only or full disk, the game can be played. It reports that it cannot save.
        }
    }

    /// <summary>
    /// Takes the lock if this copy could not do so at its start, or if the file was deleted meanwhile. Can be called from any thread.
    /// </summary>
    /// <exception cref="OtherProgressException">Another copy uses the folder or has done so meanwhile.</exception>
    public void Claim()
    {
        lock (_claiming)
        {
            if (File.Exists(_path))
            {
                if (WasTakenByAnother()) throw WasUsed();
                if (_file is not null) return;
            }

            _file?.Dispose();
            _file = null;
            try
            {
                Take();
            }
            catch (IOException exception) when (IsInUse(exception))
            {
                throw WasUsed();
            }
        }
    }

    public void Dispose() => _file?.Dispose();

    private static bool IsInUse(Exception exception)
    {
        const int LinuxWouldBlock = 11, MacWouldBlock = 35, WindowsSharingViolation = unchecked((int)0x80070020);
        return exception.HResult is LinuxWouldBlock or MacWouldBlock or WindowsSharingViolation;
    }

    private OtherProgressException WasUsed() => new($"Another copy of the game has used '{_path}'. Close this one.");

    // Every copy gives the file the time of its own start. Other programs may change the time too, but not that of another file.
    private bool WasTakenByAnother()
    {
        var time = File.GetLastWriteTimeUtc(_path);
        return time != _expectedTime && (_file is null || time != File.GetLastWriteTimeUtc(_file.SafeFileHandle) || !KeepsOthersOut());
    }

    // Some file systems have no locks, so that every copy can open the file.
    private bool KeepsOthersOut()
    {
        try
        {
            Open().Dispose();
            return false;
        }
        catch (IOException exception) when (IsInUse(exception))
        {
            return true;
        }
    }

    private FileStream Open()
    {
        try
        {
            // Network file systems only lock a file that was opened for writing.
            return Open(FileAccess.ReadWrite);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException && !IsInUse(exception))
        {
            // Elsewhere, reading is enough for the lock, and also works in a read-only folder.
            return Open(FileAccess.Read);
        }
    }

    private FileStream Open(FileAccess access) => new(_path, FileMode.OpenOrCreate, access, FileShare.None);

    private void Take()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(_path)!);
        _file = Open();
        try
        {
            File.SetLastWriteTimeUtc(_path, _started);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // Nobody can write to such a folder.
        }

        _expectedTime = File.GetLastWriteTimeUtc(_path);
    }
}

namespace Engine.Hosting;

/// <summary>Keeps a second copy of the program out of a data folder. The system lets go of it however the process ends.</summary>
internal sealed class DataFolderLock : IDisposable
{
    private readonly FileStream? _file;

    /// <exception cref="HostException">The folder is in use, or does not exist and cannot be made.</exception>
    public DataFolderLock(string folder)
    {
        var path = Path.Combine(folder, "running.lock");
        try
        {
            Directory.CreateDirectory(folder);
            // Opened for reading only, which a read-only folder allows too.
            _file = new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            if (exception is IOException && File.Exists(path))
                throw new HostException($"The game is already running with the data folder {folder}.");
            if (!Directory.Exists(folder))
                throw new HostException($"The data folder {folder} cannot be used; name another with --data. {exception.Message}");

            // Where not even the lock can be written, a second copy can spoil nothing; the game itself says that it cannot save.
        }
    }

    public void Dispose() => _file?.Dispose();
}

namespace Engine.Hosting;

/// <summary>
/// Prevents two running copies of the program from using the same data folder. The system releases it when the process ends.
/// </summary>
internal sealed class DataFolderLock : IDisposable
{
    private readonly FileStream? _file;

    /// <exception cref="HostException">The folder is in use, or does not exist and cannot be created.</exception>
    public DataFolderLock(string folder)
    {
        var path = Path.Combine(folder, "running.lock");
        try
        {
            Directory.CreateDirectory(folder);
            // Reading is enough for the lock, and also works in a read-only folder.
            _file = new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            if (exception is IOException && File.Exists(path))
                throw new HostException($"The game is already running with the data folder {folder}.");
            if (!Directory.Exists(folder))
                throw new HostException($"The data folder {folder} cannot be used; name another with --data. {exception.Message}");

            // In a folder without write access, a second copy can do no harm. The game itself reports that it cannot save.
        }
    }

    public void Dispose() => _file?.Dispose();
}

namespace Engine.Hosting;

/// <summary>Keeps a second copy of the program out of a data folder. The system lets go of it however the process ends.</summary>
public sealed class DataFolderLock : IDisposable
{
    private readonly FileStream _file;

    /// <exception cref="HostException">The folder is in use, or cannot be written.</exception>
    public DataFolderLock(string folder)
    {
        var path = Path.Combine(folder, "running.lock");
        try
        {
            Directory.CreateDirectory(folder);
            _file = new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            throw new HostException(failure is IOException && File.Exists(path)
                ? $"The game is already running with the data folder {folder}."
                : $"The data folder {folder} cannot be used; name another with --data. {failure.Message}");
        }
    }

    public void Dispose() => _file.Dispose();
}

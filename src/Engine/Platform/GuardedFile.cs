namespace Engine.Platform;

/// <summary>
/// A file that must not be lost, and its neighbours: a backup, and damaged versions that were set aside. Whoever writes it first calls
/// <see cref="FinishSettingAside"/>. Not thread-safe.
/// </summary>
public sealed class GuardedFile(string path)
{
    // Renames and copies of damaged files that failed, for example on a full disk.
    private readonly Queue<Action> _pending = [];

    /// <summary>The file itself if the given path is a symbolic link, so that its neighbours lie beside it.</summary>
    public string Path => SafeFile.TargetOf(path);

    public string BackupPath => Sibling("backup");

    /// <summary>Returns null when there is no such file. Other programs may have it open, even for writing.</summary>
    /// <exception cref="FileUnavailableException">The file exists but cannot be read at present, which does not mean damage.</exception>
    public static byte[]? Read(string path)
    {
        FileStream? stream = null;
        try
        {
            stream = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
            var content = new byte[stream.Length];
            stream.ReadExactly(content);
            return content;
        }
        catch (Exception exception) when (exception is FileNotFoundException or DirectoryNotFoundException)
        {
            return null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            throw new FileUnavailableException(path, exception) { IsOpened = stream is not null };
        }
        finally
        {
            stream?.Dispose();
        }
    }

    /// <summary>Renames a damaged file. If that fails, it stays where it is until <see cref="FinishSettingAside"/>.</summary>
    public void SetAside(string file) => SetAside(file, target => File.Move(file, target));

    /// <summary>The same with a copy, for a file that is only damaged in part.</summary>
    public void KeepCopy(string file) => SetAside(file, target => SafeFile.Write(target, stream => stream.Write(File.ReadAllBytes(file))));

    /// <summary>Throws when a damaged file still cannot be set aside. Nothing may be written then.</summary>
    public void FinishSettingAside()
    {
        while (_pending.TryPeek(out var setAside))
        {
            setAside();
            _pending.Dequeue();
        }
    }

    /// <summary>A name for the next damaged version.</summary>
    public string UnusedDamagedPath() =>
        Enumerable.Range(1, int.MaxValue - 1).Select(number => Sibling($"damaged {number}")).First(target => !System.IO.Path.Exists(target));

    private void SetAside(string file, Action<string> moveOrCopy)
    {
        _pending.Enqueue(() =>
        {
            if (File.Exists(file)) moveOrCopy(UnusedDamagedPath());
        });
        try
        {
            FinishSettingAside();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"'{file}' stays where it is until it can be set aside: {failure.Message}");
        }
    }

    private string Sibling(string suffix) => System.IO.Path.ChangeExtension(Path, suffix + System.IO.Path.GetExtension(Path));
}

/// <summary>A file exists, but another program has locked it, this program has no permission to open it, or the disk fails.</summary>
public sealed class FileUnavailableException(string file, Exception cause)
    : IOException($"'{file}' cannot be opened; close the program that uses it, or allow this one to read it. {cause.Message}", cause)
{
    /// <summary>Whether the file could be opened, so that only the disk can be at fault.</summary>
    public bool IsOpened { get; init; }
}

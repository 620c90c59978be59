using System.Runtime.InteropServices;

namespace Harness;

/// <summary>The whole game without a window, in a temporary folder. Disposing it throws if an unexpected error was logged.</summary>
public sealed partial class TestGame : IDisposable
{
    private readonly TestSetup _setup;
    private readonly List<LogEntry> _log = [];
    private readonly List<string> _expectedErrors = [];
    private DiContainer _services = null!;

    private TestGame(TestSetup setup)
    {
        _setup = setup;
        if (setup.Save.Count > 0) WriteSave(setup.Save);
        Prepare(_ => Launch(setup.World));
    }

    /// <summary>The current world. A restart creates a new one.</summary>
    public World World { get; private set; } = null!;

    public string DataFolder { get; } = Directory.CreateTempSubdirectory("start-with-nothing-").FullName;

    public string SavePath => Path.Combine(DataFolder, SaveService.FOLDER_NAME, SaveService.FILE_NAME + ".txt");

    public string BackupPath => Path.ChangeExtension(SavePath, "backup.txt");

    /// <summary>The files with damaged saves that the game has kept.</summary>
    public string[] SetAside => Directory.GetFiles(Path.GetDirectoryName(SavePath)!, "*damaged*.txt");

    /// <summary>Everything that was logged since the first start.</summary>
    public IReadOnlyList<LogEntry> Logged => _log;

    public IEnumerable<string> Errors => _log.Where(entry => entry.Level == LogLevel.Error).Select(entry => entry.ToString());

    public T Get<T>() where T : notnull
    {
        World.Enter();
        return _services.Resolve<T>();
    }

    /// <summary>Allows errors that contain the text, whenever they are logged. The test fails if there is none.</summary>
    public TestGame ExpectError(string fragment)
    {
        _expectedErrors.Add(fragment);
        return this;
    }

    /// <summary>Saves memory in long runs that check the log while they run.</summary>
    public void ForgetLog() => _log.Clear();

    public void Dispose()
    {
        if (!Directory.Exists(DataFolder)) return;
        Remove();

        // If the test has already thrown an exception, that one is more useful than the errors it caused.
        if (Marshal.GetExceptionPointers() != 0) return;
        string[] problems =
        [
            .. Errors.Where(error => !_expectedErrors.Exists(error.Contains)).Distinct(),
            .. _expectedErrors.Where(text => !Errors.Any(error => error.Contains(text))).Select(text => $"Never logged: {text}"),
        ];
        if (problems.Length > 0)
            throw new InvalidOperationException("The game's log is not clean:\n" + string.Join('\n', problems.Take(10)));
    }

    /// <summary>Returns the save without its checksums, so that a test can change entries and write them back.</summary>
    public Dictionary<string, string> ReadSave() =>
        new(GameSaveDictionary.Parse(File.ReadAllText(SavePath)).Where(entry => entry.Key != Checksums.Key));

    public void WriteSave(Dictionary<string, string> entries)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(SavePath)!);
        File.WriteAllText(SavePath, new GameSaveDictionary(entries).ToJson());
    }

    private void Remove()
    {
        if (_services is not null) Stop();
        Directory.Delete(DataFolder, recursive: true);
    }
}

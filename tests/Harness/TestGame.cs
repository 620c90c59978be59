using System.Runtime.InteropServices;

namespace Harness;

/// <summary>The whole game without a window, in a temporary folder. Disposing it fails when an unexpected error was logged.</summary>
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

    /// <summary>The world of the present run; a restart brings a new one.</summary>
    public World World { get; private set; } = null!;

    public string DataFolder { get; } = Directory.CreateTempSubdirectory("start-with-nothing-").FullName;

    public string SavePath => Path.Combine(DataFolder, SaveService.FOLDER_NAME, SaveService.FILE_NAME + ".txt");

    public string BackupPath => Path.ChangeExtension(SavePath, "backup.txt");

    /// <summary>The damaged saves that the game has kept.</summary>
    public string[] SetAside => Directory.GetFiles(Path.GetDirectoryName(SavePath)!, "*damaged*.txt");

    /// <summary>Everything that was logged, in all runs.</summary>
    public IReadOnlyList<LogEntry> Logged => _log;

    public IEnumerable<string> Errors => _log.Where(entry => entry.Level == LogLevel.Error).Select(entry => entry.ToString());

    public T Get<T>() where T : notnull
    {
        World.Enter();
        return _services.Resolve<T>();
    }

    /// <summary>Errors that contain the text, earlier and later ones, no longer fail the test; at least one has to come.</summary>
    public TestGame ExpectError(string fragment)
    {
        _expectedErrors.Add(fragment);
        return this;
    }

    /// <summary>For long runs that read the log as they go, and would otherwise keep all of it.</summary>
    public void ForgetLog() => _log.Clear();

    public void Dispose()
    {
        if (!Directory.Exists(DataFolder)) return;
        Remove();

        // An exception that is already on its way says more than its after-effects would.
        if (Marshal.GetExceptionPointers() != 0) return;
        string[] complaints =
        [
            .. Errors.Where(error => !_expectedErrors.Exists(error.Contains)).Distinct(),
            .. _expectedErrors.Where(text => !Errors.Any(error => error.Contains(text))).Select(text => $"Never logged: {text}"),
        ];
        if (complaints.Length > 0)
            throw new InvalidOperationException("The game's log is not clean:\n" + string.Join('\n', complaints.Take(10)));
    }

    /// <summary>Without the checksums, so that the entries can be changed and written back.</summary>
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

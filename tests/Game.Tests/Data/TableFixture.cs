namespace Game.Tests.Data;

/// <summary>A world with tables that the test provides, and access to the logged errors.</summary>
public abstract class TableFixture : IPrototypeFileProvider, IDisposable
{
    private readonly World _world = new();
    private readonly Dictionary<string, string> _files = [];

    protected TableFixture() => Log.Received += Logged.Add;

    protected List<LogEntry> Logged { get; } = [];

    protected IEnumerable<string> Errors => Logged.Where(entry => entry.Level == LogLevel.Error).Select(entry => entry.Message);

    public string GetFile(string fileName) => _files.GetValueOrDefault(fileName, "[]");

    public void SaveFile(string fileName, string json) => _files[fileName] = json;

    public void Dispose() => _world.Dispose();

    protected ResourceService Load(string table, string json)
    {
        SaveFile(table, json);
        var resources = new ResourceService(this);
        resources.Initialize();
        return resources;
    }
}

namespace Gallery;

/// <summary>One scene in a world and a data folder of its own.</summary>
public sealed class Stage : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("gallery-");
    private readonly string _name;

    public Stage(string name, WorldOptions? options = null)
    {
        _name = name;
        World = new World((options ?? new WorldOptions()) with { DataFolder = _folder.FullName });
        Log.Received += entry =>
        {
            if (entry.Level == LogLevel.Error) Errors.Add(entry);
        };
    }

    public World World { get; }

    /// <summary>The errors that were logged, a step that failed among them.</summary>
    public List<LogEntry> Errors { get; } = [];

    internal IEnumerable<Step> Steps() => SceneCatalogue.Create(_name).AllSteps();

    /// <summary>Plays the whole scene, and stops after each step with the name for its picture.</summary>
    public IEnumerable<string> Play()
    {
        foreach (var (index, step) in Steps().Index())
        {
            var succeeded = Log.Guard(step.Act, $"{_name} {step.Name}".Trim());
            World.Run(step.Seconds);
            yield return index == 0 ? _name : $"{_name}-{index}-{string.Concat(step.Name.Select(c => char.IsLetterOrDigit(c) ? c : '-'))}";
            if (!succeeded) yield break;
        }
    }

    public void Dispose()
    {
        World.Dispose();
        _folder.Delete(recursive: true);
    }
}

namespace Gallery;

/// <summary>A world with a data folder of its own, for one scene.</summary>
public sealed class Stage : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("gallery-");

    public Stage(WorldOptions? options = null)
    {
        World = new World((options ?? new WorldOptions()) with { DataFolder = _folder.FullName });
        Log.Received += entry =>
        {
            if (entry.Level == LogLevel.Error) Errors.Add(entry);
        };
    }

    public World World { get; }

    /// <summary>The errors that were logged, a step that failed among them.</summary>
    public List<LogEntry> Errors { get; } = [];

    /// <summary>Plays the whole scene, and stops after each step with the name for its picture.</summary>
    public IEnumerable<string> Play(string scene)
    {
        foreach (var (index, step) in SceneCatalogue.StepsOf(scene).Index())
        {
            var succeeded = Log.Guard(step.Act, $"{scene} {step.Name}".Trim());
            World.Run(step.Seconds);
            yield return index == 0 ? scene : $"{scene}-{index}-{string.Concat(step.Name.Select(c => char.IsLetterOrDigit(c) ? c : '-'))}";
            if (!succeeded) yield break;
        }
    }

    public void Dispose()
    {
        World.Dispose();
        _folder.Delete(recursive: true);
    }
}

using System.Collections.Concurrent;
using Engine.Sound.Synthesis;

namespace Engine.Sound;

/// <summary>A sound or a piece of music. It holds only its score; the samples are made while it plays.</summary>
public sealed class AudioClip
{
    private const string Ending = ".score";

    private static readonly Lazy<Dictionary<string, string>> Files = new(() => AssetFolder.Index("sounds", Ending));
    private static readonly Lazy<string> Instruments = new(() => File.ReadAllText(AssetFolder.PathOf("sounds/instruments.txt")));
    private static readonly ConcurrentDictionary<string, AudioClip> Loaded = new();

    internal AudioClip(string name, Score score) => (Name, Score) = (name, score);

    public static IReadOnlyCollection<string> Keys => Files.Value.Keys;

    public string Name { get; }

    /// <summary>Seconds, until the last note has died away.</summary>
    public float Length => (float)Score.Seconds;

    internal Score Score { get; }

    /// <summary>The clip of a score's path below assets/sounds, without its ending, or null.</summary>
    public static AudioClip? Find(string key) => Files.Value.ContainsKey(key) ? Get(key) : null;

    /// <summary>The clip of a key; a missing or broken score is reported and gives silence.</summary>
    public static AudioClip Get(string key) => Loaded.GetOrAdd(key, Load);

    public override string ToString() => Name;

    private static AudioClip Load(string key)
    {
        try
        {
            var file = Files.Value.GetValueOrDefault(key) ?? throw new FileNotFoundException("there is no such file");
            return new AudioClip(key, ScoreReader.Read(Instruments.Value, File.ReadAllText(file)));
        }
        catch (Exception exception) when (exception is IOException or FormatException or UnauthorizedAccessException)
        {
            Log.Error($"sounds/{key}{Ending}: {exception.Message}");
            return new AudioClip(key, new Score([]));
        }
    }
}

using System.Collections.Concurrent;
using Engine.Sound.Synthesis;

namespace Engine.Sound;

/// <summary>A sound or a piece of music. It has only the score; the samples are synthesised while it plays.</summary>
public sealed class AudioClip
{
    private const string Extension = ".score";

    private static readonly Lazy<Dictionary<string, string>> Files = new(() => AssetFolder.Index("sounds", Extension));
    private static readonly Lazy<string> Instruments = new(() => File.ReadAllText(AssetFolder.PathOf("sounds/instruments.txt")));
    private static readonly ConcurrentDictionary<string, AudioClip> Loaded = new();

    internal AudioClip(string name, Score score)
    {
        Name = name;
        Score = score;
    }

    public static IReadOnlyCollection<string> Keys => Files.Value.Keys;

    public string Name { get; }

    /// <summary>In seconds, including the release of the last note.</summary>
    public float Length => (float)Score.Seconds;

    internal Score Score { get; }

    /// <summary>Finds a clip by the path of its score below assets/sounds, without the extension. Null when there is none.</summary>
    public static AudioClip? Find(string key) => Files.Value.ContainsKey(key) ? Get(key) : null;

    /// <summary>Finds a clip by its key. A missing or broken score is logged and gives a silent clip.</summary>
    public static AudioClip Get(string key) => Loaded.GetOrAdd(key, Load);

    /// <summary>A part of the clip, in seconds. It ends with the clip at the latest.</summary>
    public AudioClip Cut(float start, float seconds)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(start);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(start, Length);
        ArgumentOutOfRangeException.ThrowIfNegative(seconds);
        return new AudioClip(Name, Score.Cut(start, Math.Min(seconds, Length - start)));
    }

    /// <summary>The loudness of each sample, that is the greater one of both sides.</summary>
    /// <param name="sampleRate">How many of them make a second.</param>
    public float[] GetLoudness(out int sampleRate)
    {
        sampleRate = Mixer.SampleRate;
        return Array.ConvertAll(Score.Render(), static frame => Math.Max(Math.Abs(frame.X), Math.Abs(frame.Y)));
    }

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
            Log.Error($"sounds/{key}{Extension}: {exception.Message}");
            return new AudioClip(key, new Score([]));
        }
    }
}

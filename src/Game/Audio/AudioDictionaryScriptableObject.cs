namespace Game.Audio;

/// <summary>The clips in assets/sounds by sound key: "Coins" and "Coins.2" are two variants of the sound "Coins".</summary>
public sealed class AudioDictionaryScriptableObject : AssetDictionaryGenericScriptableObject<SoundClipVariants>
{
    private readonly Dictionary<string, SoundClipVariants> _sounds = AudioClip.Keys
        .Order(StringComparer.Ordinal)
        .GroupBy(clip => clip.Split('.')[0])
        .ToDictionary(variants => variants.Key, variants => new SoundClipVariants([.. variants]));

    public override IReadOnlyDictionary<string, SoundClipVariants> GetDictionary() => _sounds;

    public SoundClipVariants? GetSound(string key) => _sounds.GetValueOrDefault(key);
}

/// <summary>The clips of one sound. A clip is not played twice in a row.</summary>
public sealed partial class SoundClipVariants(List<string> clipKeys)
{
    private int _lastRandomSound = -1;

    public float Volume { get; private set; } = 0.5f;

    public AudioClip? GetRandomClip() => clipKeys.GetRandom(ref _lastRandomSound) is { } key ? AudioClip.Get(key) : null;
}

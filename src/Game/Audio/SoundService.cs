using System.Collections;

namespace Game.Audio;

/// <summary>Plays sounds on a fixed number of audio sources. The same sound is not played twice within 0.05 seconds.</summary>
public sealed partial class SoundService(IAudioToolFactory audioToolFactory) : ISoundService, IAutoPersistent
{
    private const int MaxSoundCount = 10;
    private const double MinimumInterval = 0.05;
    private const float NoDelay = 0.001f;
    private const float RingOutSeconds = 0.05f;

    [Persistent] private readonly ReactiveProperty<bool> _mute = new();
    private readonly Stack<AudioTool> _sourcePool = [];
    private readonly Dictionary<string, Gate.Double> _lastPlayed = [];
    private AudioDictionaryScriptableObject? _sounds;
    private AudioTool? _sourceForSingleShots;

    public bool Mute
    {
        get => _mute.Value;
        set => _mute.Value = value;
    }

    /// <summary>Raised with the clip of every sound that is played.</summary>
    internal event Action<AudioClip>? Played;

    public Task OnSaveLoaded()
    {
        _sounds = new AudioDictionaryScriptableObject();
        _sourceForSingleShots = audioToolFactory.Create("One Shot One");
        while (_sourcePool.Count < MaxSoundCount) _sourcePool.Push(audioToolFactory.Create("Sound Service Source"));
        return Task.CompletedTask;
    }

    public void PlayOneShot(string key, float delay = 0)
    {
        if (SelectClip(key) is not var (clip, volume)) return;
        if (delay <= NoDelay)
        {
            _sourceForSingleShots!.Source.PlayOneShot(clip, volume);
            return;
        }

        var tool = _sourcePool.Pop();
        tool.Source.Clip = clip;
        tool.Source.Volume = volume;
        tool.Source.Loop = false;
        tool.Source.PlayScheduled(AudioSource.AudioTime + delay);
        tool.StartRoutine(ReturnAfter(Wait.RealSeconds(delay + clip.Length + RingOutSeconds), tool));
    }

    public void PlayWithParameters(string key, AudioParameters? parameters = null)
    {
        if (SelectClip(key) is not var (clip, _)) return;
        var tool = _sourcePool.Pop();
        tool.Play(clip, parameters ?? AudioParameters.Default);
        tool.StartRoutine(ReturnAfter(Wait.While(() => tool.IsPlaying), tool));
    }

    /// <summary>Returns null if the sound must not be played now.</summary>
    private (AudioClip Clip, float Volume)? SelectClip(string key)
    {
        if (Mute) return null;
        if (_sourcePool.Count == 0)
        {
            if (World.Current.Options.HasEditor) Log.Warning("AudioSource pool is empty");
            return null;
        }

        if (!_lastPlayed.TryGetValue(key, out var gate))
        {
            gate = new Gate.Double();
            _lastPlayed.Add(key, gate);
        }

        if (!gate.TryChange(Time.UnscaledElapsed, MinimumInterval)) return null;
        if (_sounds?.GetSound(key) is not { } variants || variants.GetRandomClip() is not { } clip) return null;
        Played?.Invoke(clip);
        return (clip, variants.Volume);
    }

    private IEnumerator ReturnAfter(IWaitable end, AudioTool tool)
    {
        yield return end;
        _sourcePool.Push(tool);
    }
}

namespace Engine.Sound;

/// <summary>Plays clips. Their duration is measured on the world's clock, so it is the same without a sound device.</summary>
public sealed class AudioSource : Component
{
    private Playback? _playback;
    private double _endsAt;
    private double _oneShotsEndAt;

    /// <summary>The clock of <see cref="PlayScheduled"/>. Like all sound, it stops while the world is away.</summary>
    public static double AudioTime => Time.UnscaledElapsed;

    public AudioClip? Clip { get; set; }

    public float Volume { get; set => field = Mathf.Clamp01(value); } = 1;

    /// <summary>Changes apply from the next start.</summary>
    public bool Loop { get; set; }

    public bool Mute { get; set; }

    /// <summary>Also true while muted.</summary>
    public bool IsPlaying => AudioTime < Math.Max(_endsAt, _oneShotsEndAt);

    internal float Gain => Mute || !IsRunning ? 0 : Volume;

    public void Play() => PlayScheduled(AudioTime);

    public void PlayScheduled(double audioTime)
    {
        Stop();
        if (Clip is null) return;
        var startsAt = Math.Max(AudioTime, audioTime);
        _endsAt = Loop ? double.PositiveInfinity : startsAt + Clip.Length;
        _playback = new Playback(Clip.Score, this, 1, startsAt, Loop);
        World.Local<Mixer>().Add(_playback);
    }

    /// <summary>Plays a clip in addition to what the source is playing already.</summary>
    public void PlayOneShot(AudioClip clip, float volumeScale = 1)
    {
        _oneShotsEndAt = Math.Max(_oneShotsEndAt, AudioTime + clip.Length);
        World.Local<Mixer>().Add(new Playback(clip.Score, this, volumeScale, AudioTime, loops: false));
    }

    /// <summary>Stops the clip. One-shots play to their end.</summary>
    public void Stop()
    {
        _playback?.Stop();
        _playback = null;
        _endsAt = 0;
    }

    public Tween FadeTo(float volume, float seconds) => Tween.To(this, () => Volume, value => Volume = value, volume, seconds).Unscaled();

    protected override void OnDisabled() => Stop();
}

namespace Game.Audio;

/// <summary>An audio source that can fade its volume.</summary>
public sealed class AudioTool : Component
{
    private AudioParameters _parameters = AudioParameters.Default;
    private Tween? _fade;

    public AudioSource Source { get; } = new();

    /// <summary>The key of the track that the music player has loaded for it.</summary>
    public string Path { get; set; } = "";

    public bool IsPlaying => Source.IsPlaying;

    public void Play(AudioClip? clip, AudioParameters parameters)
    {
        _fade?.Kill();
        _parameters = parameters;
        Source.Clip = clip;
        Source.Loop = parameters.Loop;
        Source.Volume = parameters.Volume;
        Source.Play();
    }

    /// <summary>Stops the playback and removes the clip.</summary>
    public void Unload()
    {
        Source.Stop();
        Source.Clip = null;
        Path = "";
    }

    public Task FadeVolume(float volume, CancellationToken cancellation = default)
    {
        _fade?.Kill();
        _fade = Source.FadeTo(volume, _parameters.FadeTime);
        return _fade.AsTask(cancellation);
    }

    public void SetMute(bool isMuted) => Source.Mute = isMuted;

    protected override GameObject Layout() => new() { Components = [Source] };
}

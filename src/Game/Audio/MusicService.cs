namespace Game.Audio;

/// <summary>Plays tracks one after another on one audio source, and keeps only the current one loaded.</summary>
public sealed partial class MusicService(IAudioToolFactory audioToolFactory, IAddressableService assets) : IMusicService, IAutoPersistent
{
    private const double PollSeconds = 1;

    [Persistent] private readonly ReactiveProperty<bool> _mute = new();
    private readonly ReactiveProperty<bool> _suspended = new();
    private readonly AddressablePool<AudioClip> _clips = new(assets);
    private CancellationTokenSource? _request;

    public bool Mute
    {
        get => _mute.Value;
        set => _mute.Value = value;
    }

    public bool Suspended
    {
        get => _suspended.Value;
        set => _suspended.Value = value;
    }

    /// <summary>Null until the save is loaded.</summary>
    internal AudioTool? Tool { get; private set; }

    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;

    public Task OnSaveLoaded()
    {
        Tool = audioToolFactory.Create("Music Service Source");
        _mute.CombineLatest(_suspended, (isMuted, isSuspended) => isMuted || isSuspended).Subscribe(Tool.SetMute);
        LifeCycle.ApplicationQuitStream.Subscribe(_ => _request?.Cancel());
        Play([AudioPaths.MusicGroup.PianoAmbientClip, AudioPaths.MusicGroup.JazzAmbientClip]);
        return Task.CompletedTask;
    }

    public void Play(string path, AudioParameters? parameters = null) =>
        Request((tool, cancellation) => StartTrack(tool, path, parameters ?? AudioParameters.Default, cancellation)).Forget();

    public void Play(IEnumerable<string> paths)
    {
        string[] tracks = [.. paths];
        Request((tool, cancellation) => PlayInTurn(tool, tracks, cancellation)).Forget();
    }

    /// <summary>Cancels the previous request and starts this one.</summary>
    private async Task Request(Func<AudioTool, CancellationToken, Task> play)
    {
        while (Tool is null) await Wait.NextFrame;
        await play(Tool, TaskExtensions.RefreshToken(ref _request));
    }

    private async Task PlayInTurn(AudioTool tool, string[] tracks, CancellationToken cancellation)
    {
        if (tracks.Length == 0) throw new ArgumentException("A playlist needs at least one track.", nameof(tracks));
        for (var index = 1 % tracks.Length; ; index = (index + 1) % tracks.Length)
        {
            await StartTrack(tool, tracks[index], AudioParameters.Default, cancellation);
            var poll = new Gate.PlexoTimeSinceStartup();
            await Wait.Until(() => poll.TryUpdateIfTimePassed(PollSeconds) && !tool.IsPlaying).AsTask(cancellation);
        }
    }

    private async Task StartTrack(AudioTool tool, string path, AudioParameters parameters, CancellationToken cancellation)
    {
        if (tool.IsPlaying) await tool.FadeVolume(0, cancellation);
        cancellation.ThrowIfCancellationRequested();
        var previous = tool.Path;
        tool.Unload();
        _clips.Release(previous);

        var clip = await _clips.Load(path);
        if (cancellation.IsCancellationRequested) _clips.Release(path);
        cancellation.ThrowIfCancellationRequested();
        tool.Path = path;
        tool.Play(clip, parameters);
    }
}

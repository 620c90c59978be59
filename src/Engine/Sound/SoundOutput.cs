using SDL;
using static SDL.SDL3;

namespace Engine.Sound;

/// <summary>
/// Sends the output of the current world's mixer to the sound device, on its own thread. Without a device, it tries again every few
/// seconds.
/// </summary>
internal sealed unsafe class SoundOutput : IDisposable
{
    private const int BlockFrames = 1024;
    private const int BlocksAhead = 2;
    private const int BlocksThroughPause = 12;
    private const int ShortSleepMilliseconds = 10, LongSleepMilliseconds = 100;

    private static readonly TimeSpan RetryInterval = TimeSpan.FromSeconds(5);
    private static readonly TimeSpan MaxWait = TimeSpan.FromSeconds(1);

    private readonly World _world = World.Current;
    private readonly Mixer _mixer = World.Local<Mixer>();
    private readonly Vector2[] _block = new Vector2[BlockFrames];
    private readonly Lock _feeding = new();
    private readonly Thread _feeder;
    private readonly ManualResetEventSlim _closed = new();
    private readonly DateTime _lastChange = FindLastChange();
    private SDL_AudioStream* _stream;
    private volatile bool _isOutdated;

    public SoundOutput()
    {
        _feeder = new Thread(Run) { Name = "Sound", IsBackground = true, Priority = ThreadPriority.AboveNormal };
        _feeder.Start();
    }

    /// <summary>Whether a sound card or server has come that only a new output can use.</summary>
    public bool IsOutdated => _isOutdated;

    /// <summary>
    /// Queues a quarter of a second, so that the sound goes on while all threads are stopped. Not for moments with input, because the next
    /// sounds are heard later.
    /// </summary>
    public void PrepareForPause()
    {
        if (_world.IsAway) return;
        lock (_feeding)
        {
            while (_stream is not null && !HasQueued(BlocksThroughPause))
            {
                if (!FeedBlock()) return;
            }
        }
    }

    public void Dispose()
    {
        _closed.Set();

        // A sound server that hangs must not keep the program open.
        if (!_feeder.Join(MaxWait)) return;
        if (_stream is not null) SDL_DestroyAudioStream(_stream);

        // SDL chooses between sound servers and ALSA only when its audio starts, which the next output makes it do.
        if (IsOutdated) SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    private void Run()
    {
        // Takes as long as several frames.
        var stream = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO) ? Open() : null;
        if (stream is null)
        {
            Log.Info($"No sound device yet, so the game plays silently: {SDL_GetError()}");
            stream = WaitForDevice();
            if (stream is null) return;
        }

        _mixer.Connect();
        lock (_feeding) _stream = stream;
        SDL_ResumeAudioStreamDevice(stream);
        Feed();
    }

    private static SDL_AudioStream* Open()
    {
        var format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 2, freq = Mixer.SampleRate };
        return SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, null, 0);
    }

    /// <returns>Null if the output was closed or is outdated.</returns>
    private SDL_AudioStream* WaitForDevice()
    {
        // Without a sound server, SDL uses ALSA, which prints many errors each time that it has no device to open.
        var needsChange = SDL_GetCurrentAudioDriver() is null or "alsa";
        SDL_AudioStream* stream = null;
        while (stream is null && !IsOutdated && !_closed.Wait(RetryInterval))
        {
            if (needsChange) _isOutdated = FindLastChange() > _lastChange;
            else stream = Open();
        }

        return stream;
    }

    /// <returns>When Linux last got a sound card or server.</returns>
    private static DateTime FindLastChange()
    {
        // PulseAudio and PipeWire both create the socket when they start. After a crash it remains.
        string[] places = ["/dev/snd", Path.Join(Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR"), "pulse/native")];
        return places.Where(Path.Exists).Select(File.GetLastWriteTimeUtc).DefaultIfEmpty().Max();
    }

    private void Feed()
    {
        while (!_closed.IsSet)
        {
            if (_world.IsAway || HasQueued(BlocksAhead))
            {
                Thread.Sleep(_world.IsAway ? LongSleepMilliseconds : ShortSleepMilliseconds);
                continue;
            }

            bool isFed;
            lock (_feeding) isFed = FeedBlock();
            if (!isFed) Thread.Sleep(LongSleepMilliseconds);
        }
    }

    private bool HasQueued(int blocks) => SDL_GetAudioStreamQueued(_stream) >= blocks * BlockFrames * sizeof(Vector2);

    private bool FeedBlock()
    {
        _mixer.Mix(_block);
        fixed (Vector2* samples = _block) return SDL_PutAudioStreamData(_stream, (nint)samples, BlockFrames * sizeof(Vector2));
    }
}

using SDL;
using static SDL.SDL3;

namespace Engine.Sound;

/// <summary>
/// Sends the output of the current world's mixer to the sound device, on its own thread. Without a device, there is no sound.
/// </summary>
internal sealed unsafe class SoundOutput : IDisposable
{
    private const int BlockFrames = 1024;
    private const int BlocksAhead = 2;
    private const int BlocksThroughPause = 12;
    private const int ShortSleepMilliseconds = 10, LongSleepMilliseconds = 100;

    private readonly World _world = World.Current;
    private readonly Mixer _mixer = World.Local<Mixer>();
    private readonly Vector2[] _block = new Vector2[BlockFrames];
    private readonly Lock _feeding = new();
    private readonly Thread _feeder;
    private SDL_AudioStream* _stream;
    private volatile bool _isClosed;

    public SoundOutput()
    {
        _feeder = new Thread(Run) { Name = "Sound", IsBackground = true, Priority = ThreadPriority.AboveNormal };
        _feeder.Start();
    }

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
        _isClosed = true;
        _feeder.Join();
        if (_stream is not null) SDL_DestroyAudioStream(_stream);
    }

    private void Run()
    {
        // Takes as long as several frames.
        var stream = Open();
        if (stream is null)
        {
            Log.Info($"No sound device, so the game plays silently: {SDL_GetError()}");
            return;
        }

        _mixer.Connect();
        lock (_feeding) _stream = stream;
        SDL_ResumeAudioStreamDevice(stream);
        Feed();
    }

    private static SDL_AudioStream* Open()
    {
        var format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 2, freq = Mixer.SampleRate };
        return SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)
            ? SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, null, 0)
            : null;
    }

    private void Feed()
    {
        while (!_isClosed)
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

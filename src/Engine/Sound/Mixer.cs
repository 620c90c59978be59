using Engine.Sound.Synthesis;

namespace Engine.Sound;

/// <summary>Mixes one world's sounds, adds reverb and limits the level.</summary>
internal sealed class Mixer
{
    public const int SampleRate = 44100;

    private readonly List<Playback> _playbacks = [];
    private readonly Reverb _reverb = new();
    private bool _isConnected;

    /// <summary>The number of sounds that are playing, or will continue once there is a device.</summary>
    public int Count => _playbacks.Count;

    /// <summary>Has to be called when there is a sound device, before the first mix. Sounds that have begun continue.</summary>
    public void Connect()
    {
        lock (_playbacks)
        {
            foreach (var playback in _playbacks) playback.CatchUp();
            _isConnected = true;
        }
    }

    public void Add(Playback playback)
    {
        lock (_playbacks)
        {
            // Mixing drops what has ended, but nothing is mixed without a device.
            if (!_isConnected) _playbacks.RemoveAll(static earlier => earlier.HasEnded);
            _playbacks.Add(playback);
        }
    }

    /// <summary>Fills the buffer with stereo frames.</summary>
    public void Mix(Span<Vector2> frames)
    {
        frames.Clear();
        lock (_playbacks)
        {
            for (var i = _playbacks.Count - 1; i >= 0; i--)
            {
                if (!_playbacks[i].MixInto(frames)) _playbacks.RemoveAt(i);
            }
        }

        _reverb.Apply(frames);
        foreach (ref var frame in frames) frame = new Vector2(Limit(frame.X), Limit(frame.Y));
    }

    // A soft limiter: samples above the knee are compressed, so that none exceeds full scale.
    private static float Limit(float sample)
    {
        const float Knee = 0.7f;
        var excess = MathF.Abs(sample) - Knee;
        return excess <= 0 ? sample : MathF.CopySign(Knee + (1 - Knee) * excess / (excess + 1 - Knee), sample);
    }
}

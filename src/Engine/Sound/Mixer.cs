using Engine.Sound.Synthesis;

namespace Engine.Sound;

/// <summary>Mixes one world's sounds, adds reverb and limits the level.</summary>
internal sealed class Mixer
{
    public const int SampleRate = 44100;

    private readonly List<Playback> _playbacks = [];
    private Reverb? _reverb;

    /// <summary>Has to be called once there is a sound device. Until then, playbacks are ignored.</summary>
    public void Connect() => _reverb ??= new Reverb();

    public void Add(Playback playback)
    {
        if (_reverb is null) return;
        lock (_playbacks) _playbacks.Add(playback);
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

        _reverb?.Apply(frames);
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

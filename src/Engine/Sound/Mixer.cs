using Engine.Sound.Synthesis;

namespace Engine.Sound;

/// <summary>Sums what one world plays, puts it into one small room and keeps it from clipping.</summary>
internal sealed class Mixer
{
    public const int SampleRate = 44100;

    private readonly List<Playback> _playbacks = [];
    private Reverb? _room;

    /// <summary>Until somebody listens, nothing is kept.</summary>
    public void Connect() => _room ??= new Reverb();

    public void Add(Playback playback)
    {
        if (_room is null) return;
        lock (_playbacks) _playbacks.Add(playback);
    }

    /// <summary>Fills the frames, left and right.</summary>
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

        _room?.Apply(frames);
        foreach (ref var frame in frames) frame = new Vector2(Soften(frame.X), Soften(frame.Y));
    }

    // Leaves ordinary levels alone and bends a pile-up towards full scale.
    private static float Soften(float sample)
    {
        const float Knee = 0.7f;
        var excess = MathF.Abs(sample) - Knee;
        return excess <= 0 ? sample : MathF.CopySign(Knee + (1 - Knee) * excess / (excess + 1 - Knee), sample);
    }
}

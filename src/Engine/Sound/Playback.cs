using Engine.Sound.Synthesis;

namespace Engine.Sound;

/// <summary>One playing of a score. Made on the main thread, mixed on the sound device's.</summary>
internal sealed class Playback(Score score, AudioSource source, float volumeScale, double delay, bool loops)
{
    private readonly List<Voice> _voices = [];
    private long _position = -(long)(delay * Mixer.SampleRate);
    private int _nextNote;
    private float _gain = source.Gain * volumeScale;
    private volatile bool _isStopped;

    public void Stop() => _isStopped = true;

    /// <summary>Adds the next frames; answers false when nothing more will come.</summary>
    public bool MixInto(Span<Vector2> frames)
    {
        var isStopped = _isStopped;

        // A change of volume is spread over the block, or it would click.
        var target = isStopped ? 0 : source.Gain * volumeScale;
        StartNotes(frames.Length);
        for (var i = _voices.Count - 1; i >= 0; i--)
        {
            if (!_voices[i].MixInto(frames, _gain, target)) _voices.RemoveAt(i);
        }

        _gain = target;
        _position += frames.Length;
        var isOver = _position >= score.Seconds * Mixer.SampleRate;
        if (isOver && loops) (_position, _nextNote) = (0, 0);
        return !isStopped && (loops || !isOver || _voices.Count > 0);
    }

    private void StartNotes(int frames)
    {
        for (; _nextNote < score.Notes.Length; _nextNote++)
        {
            var wait = (long)(score.Notes[_nextNote].Start * Mixer.SampleRate) - _position;
            if (wait >= frames) return;
            if (source.Gain > 0) _voices.Add(new Voice(score.Notes[_nextNote], (int)Math.Max(0, wait)));
        }
    }
}

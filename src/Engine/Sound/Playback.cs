using Engine.Sound.Synthesis;

namespace Engine.Sound;

/// <summary>One playback of a score. It is created on the main thread and mixed on the sound thread.</summary>
/// <param name="startsAt">On the clock of <see cref="AudioSource.AudioTime"/>.</param>
internal sealed class Playback(Score score, AudioSource source, float volumeScale, double startsAt, bool loops)
{
    private readonly List<Voice> _voices = [];
    private long _position = FramesSince(startsAt);
    private int _nextNote;
    private float _gain = source.Gain * volumeScale;
    private volatile bool _isStopped;

    /// <summary>Whether it was stopped, or would be over by now if it had been mixed from its start.</summary>
    public bool HasEnded => _isStopped || (!loops && AudioSource.AudioTime >= startsAt + score.Seconds);

    public void Stop() => _isStopped = true;

    /// <summary>Moves to where it would be now if it had been mixed from its start. From there, it fades in.</summary>
    public void CatchUp()
    {
        _position = FramesSince(startsAt);
        _gain = 0;
    }

    /// <summary>Adds the next frames to the buffer. Returns false when the playback has ended.</summary>
    public bool MixInto(Span<Vector2> frames)
    {
        var isStopped = _isStopped;
        var framesLeft = (long)Math.Ceiling(score.Seconds * Mixer.SampleRate) - _position;
        if (!loops && framesLeft < frames.Length) frames = frames[..(int)Math.Max(0, framesLeft)];

        // A sudden change of volume would click, so it is spread over the whole buffer.
        var target = isStopped ? 0 : source.Gain * volumeScale;
        StartNotes(frames.Length);
        for (var i = _voices.Count - 1; i >= 0; i--)
        {
            if (!_voices[i].MixInto(frames, _gain, target)) _voices.RemoveAt(i);
        }

        _gain = target;
        _position += frames.Length;
        var isOver = _position >= score.Seconds * Mixer.SampleRate;
        if (isOver && loops)
        {
            _position = 0;
            _nextNote = 0;
            _voices.Clear();
        }

        return !isStopped && (loops || !isOver);
    }

    private static long FramesSince(double audioTime) => (long)((AudioSource.AudioTime - audioTime) * Mixer.SampleRate);

    private void StartNotes(int frames)
    {
        for (; _nextNote < score.Notes.Length; _nextNote++)
        {
            var note = score.Notes[_nextNote];
            var wait = (long)(note.Start * Mixer.SampleRate) - _position;
            if (wait >= frames) return;
            if (source.Gain > 0 && note.End * Mixer.SampleRate > _position) _voices.Add(new Voice(note, (int)wait));
        }
    }
}

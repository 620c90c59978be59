namespace Engine.Sound.Synthesis;

/// <summary>One note that is playing.</summary>
/// <param name="waitFrames">The frames until it begins. If negative, it has begun that long ago.</param>
internal sealed class Voice(Note note, int waitFrames)
{
    private const int TableSize = 4096;

    // Loudness and pitch are calculated once for this many frames. In between, loudness is interpolated.
    private const int BlockFrames = 32;
    private const float BendSeconds = 0.025f;
    private const float VibratoRate = 5;
    private const float NoiseDamping = 0.7f;

    // In cycles per sample. Partials above one half would alias to lower frequencies.
    private const float MaxPartial = 0.45f;

    private static readonly float[] Sine = [.. Enumerable.Range(0, TableSize).Select(i => MathF.Sin(i * MathF.Tau / TableSize))];

    private readonly Instrument _tone = note.Instrument;
    private int _wait = waitFrames;
    private int _age;
    private double _cycles;
    private uint _noise = (uint)(note.Start * 1000) * 2654435761 + 1;
    private float _low, _band;

    /// <summary>
    /// Adds the next frames, with a gain that changes from one value to the other. Returns false when the note has ended.
    /// </summary>
    public bool MixInto(Span<Vector2> frames, float fromGain, float toGain)
    {
        var sides = new Vector2(MathF.Sqrt(1 - _tone.Pan), MathF.Sqrt(1 + _tone.Pan)) * _tone.Level * note.Accent;
        Span<float> block = stackalloc float[BlockFrames];
        for (; _wait < 0; _wait += Math.Min(BlockFrames, -_wait)) Render(block[..Math.Min(BlockFrames, -_wait)]);
        for (var at = _wait; at < frames.Length; at += BlockFrames)
        {
            var samples = block[..Math.Min(BlockFrames, frames.Length - at)];
            Render(samples);
            for (var i = 0; i < samples.Length; i++)
                frames[at + i] += sides * (samples[i] * float.Lerp(fromGain, toGain, (float)(at + i) / frames.Length));
        }

        _wait = 0;
        return _age < (note.Seconds + _tone.Release) * Mixer.SampleRate;
    }

    private void Render(Span<float> samples)
    {
        var from = (float)_age / Mixer.SampleRate;
        _age += samples.Length;
        var to = (float)_age / Mixer.SampleRate;
        var semitones = _tone.Bend * MathF.Exp(-from / BendSeconds)
            + _tone.Vibrato * MathF.Min(1, from * 2) * MathF.Sin(from * VibratoRate * MathF.Tau);
        var step = note.Frequency * MathF.Pow(2, semitones / 12) / Mixer.SampleRate;
        samples.Clear();
        foreach (var (ratio, level) in _tone.Partials)
        {
            if (step * ratio < MaxPartial)
                AddSine(samples, _cycles * ratio, step * ratio, level * Loudness(from, ratio), level * Loudness(to, ratio));
        }

        if (_tone.Noise > 0) AddNoise(samples, step, _tone.Noise * Loudness(from, 1), _tone.Noise * Loudness(to, 1));
        _cycles += (double)step * samples.Length;
    }

    // High partials decay faster, as on a struck string or bell.
    private float Loudness(float seconds, float ratio)
    {
        var released = Mathf.Clamp01(1 - (seconds - (float)note.Seconds) / _tone.Release);
        return Mathf.SmoothStep(0, 1, seconds / _tone.Attack) * MathF.Exp(-seconds * MathF.Sqrt(ratio) / _tone.Decay) * released * released;
    }

    private static void AddSine(Span<float> samples, double cycles, float step, float fromLevel, float toLevel)
    {
        var phase = (float)(cycles % 1);
        for (var i = 0; i < samples.Length; i++)
        {
            samples[i] += Sine[(int)((phase + step * i) * TableSize) & (TableSize - 1)]
                * float.Lerp(fromLevel, toLevel, (float)i / samples.Length);
        }
    }

    // White noise through a band-pass filter at the note's pitch.
    private void AddNoise(Span<float> samples, float step, float fromLevel, float toLevel)
    {
        var tuning = MathF.Min(1, 2 * MathF.Sin(MathF.PI * step));
        for (var i = 0; i < samples.Length; i++)
        {
            _noise = _noise * 1664525 + 1013904223;
            _low += tuning * _band;
            _band += tuning * ((int)_noise / (float)int.MaxValue - _low - NoiseDamping * _band);
            samples[i] += _band * float.Lerp(fromLevel, toLevel, (float)i / samples.Length);
        }
    }
}

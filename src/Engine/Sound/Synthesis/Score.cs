namespace Engine.Sound.Synthesis;

/// <summary>
/// A sound made of sine partials and filtered noise. Times are in seconds. assets/sounds/instruments.txt explains each setting.
/// </summary>
internal sealed record Instrument
{
    public (float Ratio, float Level)[] Partials { get; init; } = [];
    public float Attack { get; init; } = 0.004f;
    public float Decay { get; init; } = 1;
    public float Release { get; init; } = 0.1f;
    public float Level { get; init; } = 0.3f;
    public float Pan { get; init; }
    public float Noise { get; init; }
    public float Bend { get; init; }
    public float Vibrato { get; init; }
}

internal readonly record struct Note(Instrument Instrument, double Start, double Seconds, float Frequency, float Accent)
{
    /// <summary>When it has died away.</summary>
    public double End => Start + Seconds + Instrument.Release;
}

/// <summary>Notes in the order in which they start.</summary>
internal sealed record Score(Note[] Notes)
{
    public double Seconds { get; private init; } = Notes.Select(note => note.End).DefaultIfEmpty().Max();

    /// <summary>A part of the score. Notes that have begun before it have a negative start.</summary>
    public Score Cut(double start, double seconds)
    {
        var heard = Notes.Where(note => note.Start < start + seconds && note.End > start);
        return new([.. heard.Select(note => note with { Start = note.Start - start })]) { Seconds = seconds };
    }

    /// <summary>All samples, without reverb.</summary>
    public Vector2[] Render()
    {
        var frames = new Vector2[(int)(Seconds * Mixer.SampleRate)];
        foreach (var note in Notes) new Voice(note, (int)(note.Start * Mixer.SampleRate)).MixInto(frames, 1, 1);
        return frames;
    }
}

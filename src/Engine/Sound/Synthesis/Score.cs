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

internal readonly record struct Note(Instrument Instrument, double Start, double Seconds, float Frequency, float Accent);

/// <summary>Notes in the order in which they start.</summary>
internal sealed record Score(Note[] Notes)
{
    public double Seconds { get; } = Notes.Select(note => note.Start + note.Seconds + note.Instrument.Release).DefaultIfEmpty().Max();
}

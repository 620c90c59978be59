/*
 * Turns score text into notes timed in seconds. Read passes the lines of all texts through one
 * reader, so instruments from an earlier text are known in later ones. ReadLine goes by the first
 * word: settings change the reader's state, and lines of notes become phrases measured in beats.
 * Before any section, a phrase is written at once from beat 0; after that, it waits in its section
 * for a play line. Write converts beats to seconds with the tempo and swing of that moment.
 */
using System.Globalization;

namespace Engine.Sound.Synthesis;

/// <summary>Reads the text form of a score, which assets/sounds/instruments.txt describes.</summary>
internal sealed class ScoreReader
{
    private const int BeatsInBar = 4;
    private const float MaxNumber = 1000;
    private const float SoftAccent = 0.55f;
    private const float FrequencyOfA4 = 440;
    private const int SemitonesFromCToA = 9;

    // Lengths such as a third of a beat are rounded in the file, so the notes of a bar may not add up exactly.
    private const double BeatTolerance = 0.02;

    private readonly Dictionary<string, Instrument> _instruments = [];
    private readonly Dictionary<string, List<Phrase>> _sections = [];
    private readonly List<Note> _notes = [];
    private List<Phrase>? _section;
    private double _secondsPerBeat = 0.5;
    private double _swing = 0.5;
    private double _beatsPlayed;

    /// <exception cref="FormatException">Names the line that is wrong.</exception>
    public static Score Read(params string[] texts)
    {
        var reader = new ScoreReader();
        // The index restarts with each text, so an error names the line within its own text.
        foreach (var (index, line) in texts.SelectMany(text => text.Split('\n').Index()))
        {
            try
            {
                reader.ReadLine(line.Split("//")[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries));
            }
            catch (FormatException exception)
            {
                throw new FormatException($"line {index + 1}: {exception.Message}");
            }
        }

        // Layers are written one after another although they sound together, so starts are out of
        // order until here. Playback stops looking at the first note that is still too far ahead
        // and relies on this order.
        return new Score([.. reader._notes.OrderBy(note => note.Start)]);
    }

    // A limit keeps infinity and NaN out of the samples. One of them would stay in the reverb and silence all sound.
    private static float Number(string text, float limit = MaxNumber) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var value) && MathF.Abs(value) <= limit
            ? value
            : throw new FormatException($"'{text}' is not a number from -{limit} to {limit}");

    private static float Positive(string text) =>
        Number(text) is > 0 and var value ? value : throw new FormatException($"{text} must be above 0");

    private static T Named<T>(Dictionary<string, T> known, string name) =>
        known.TryGetValue(name, out var found)
            ? found
            : throw new FormatException($"'{name}' is unknown; use one of {string.Join(", ", known.Keys)}");

    /// <summary>
    /// The named settings must come before the general pair, which takes a partial: 2*0.5 adds
    /// ratio 2 at level 0.5. Partials accumulate, while a repeated named setting replaces the
    /// earlier value.
    /// </summary>
    private static Instrument Set(Instrument instrument, string setting) => setting.Split('=', '*') switch
    {
        ["attack", var value] => instrument with { Attack = Positive(value) },
        ["decay", var value] => instrument with { Decay = Positive(value) },
        ["release", var value] => instrument with { Release = Positive(value) },
        ["level", var value] => instrument with { Level = Number(value) },
        ["pan", var value] => instrument with { Pan = Number(value, limit: 1) },
        ["noise", var value] => instrument with { Noise = Number(value) },
        ["bend", var value] => instrument with { Bend = Number(value) },
        ["vibrato", var value] => instrument with { Vibrato = Number(value) },
        [var ratio, var level] => instrument with { Partials = [.. instrument.Partials, (Positive(ratio), Number(level))] },
        _ => throw new FormatException($"'{setting}' is not a setting of an instrument"),
    };

    private static float Frequency(string pitch)
    {
        // The position in this string is the number of semitones above C, with blanks for the
        // black keys. Bb3 gives 11 - 1 - 12 - 9 = -11 semitones from A4, about 233 Hz.
        var step = pitch.Length is 2 or 3 ? "C D EF G A B".IndexOf(pitch[0]) : -1;
        if (step < 0 || !char.IsAsciiDigit(pitch[^1])) throw new FormatException($"'{pitch}' is no note; write it like C4, F#5 or Bb3");
        var accidental = pitch[1] switch { '#' => 1, 'b' => -1, _ => 0 };
        var octave = pitch[^1] - '4';
        var semitones = step + accidental + 12 * octave - SemitonesFromCToA;
        return FrequencyOfA4 * MathF.Pow(2, semitones / 12f);
    }

    private static Phrase ReadPhrase(Instrument instrument, string[] words)
    {
        var notes = new List<Note>();
        // A length holds until another is given: C4:0.5 D4 E4:2 starts notes at beats 0, 0.5 and 1
        // and ends at 3.
        double beat = 0, length = 1;
        foreach (var word in words)
        {
            // The remainder is taken from the nearest multiple of 4, so 3.99 beats give -0.01 and
            // pass.
            if (word == "|" && Math.Abs(Math.IEEERemainder(beat, BeatsInBar)) > BeatTolerance)
                throw new FormatException($"a bar ends after {beat:0.##} beats");
            if (word == "|") continue;
            var parts = word.TrimEnd('~').Split(':');
            if (parts.Length > 1) length = Positive(parts[1]);
            foreach (var pitch in parts[0] == "-" ? [] : parts[0].Split('+'))
            {
                notes.Add(new Note(instrument, beat, length, Frequency(pitch), word.EndsWith('~') ? SoftAccent : 1));
            }

            beat += length;
        }

        // Play steps by this length, so a phrase of zero beats would keep it looping forever.
        return beat > 0 ? new Phrase(notes, beat) : throw new FormatException("the line has no notes");
    }

    private void ReadLine(string[] words)
    {
        switch (words)
        {
            case []: break;
            case ["tempo", var beatsPerMinute]: _secondsPerBeat = 60 / Positive(beatsPerMinute); break;
            case ["swing", var share]: _swing = Positive(share); break;
            case ["instrument", var name, .. var settings]: _instruments[name] = settings.Aggregate(new Instrument(), Set); break;
            case ["section", var name]:
                _section = [];
                _sections[name] = _section;
                break;
            case ["play", .. var layers]: Play([.. layers.SelectMany(name => Named(_sections, name))]); break;
            case [var name, .. var notes] when _section is not null: _section.Add(ReadPhrase(Named(_instruments, name), notes)); break;
            case [var name, .. var notes]: Write(ReadPhrase(Named(_instruments, name), notes), 0); break;
        }
    }

    private void Play(List<Phrase> phrases)
    {
        var beats = phrases.Select(phrase => phrase.Beats).DefaultIfEmpty().Max();
        foreach (var phrase in phrases)
        {
            // Shorter phrases repeat under the longest one. Against 16 beats, a phrase of 5.33
            // starts at 0, 5.33 and 10.66; the tolerance prevents a fourth start at 15.99. The
            // last repeat is not cut short.
            for (var beat = 0.0; beat < beats - BeatTolerance; beat += phrase.Beats) Write(phrase, _beatsPlayed + beat);
        }

        _beatsPlayed += beats;
    }

    private void Write(Phrase phrase, double firstBeat)
    {
        foreach (var note in phrase.Notes)
        {
            // Both ends are converted, because with swing the same length in beats takes a
            // different time in each half of a beat.
            var start = SecondsAt(firstBeat + note.Start);
            _notes.Add(note with { Start = start, Seconds = SecondsAt(firstBeat + note.Start + note.Seconds) - start });
        }
    }

    private double SecondsAt(double beat)
    {
        var within = beat - Math.Floor(beat);
        // _swing is the share of a beat that its first half takes. With 0.6 and 0.5 seconds per
        // beat, beat 2.5 falls at 2.6 * 0.5 = 1.3 seconds instead of 1.25; whole beats do not
        // move.
        var swung = within < 0.5 ? within * 2 * _swing : _swing + (within - 0.5) * 2 * (1 - _swing);
        return (Math.Floor(beat) + swung) * _secondsPerBeat;
    }

    /// <summary>One line of notes. Their starts and lengths are in beats.</summary>
    private sealed record Phrase(List<Note> Notes, double Beats);
}

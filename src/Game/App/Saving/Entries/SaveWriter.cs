using System.Text;
using Newtonsoft.Json;

namespace Game.App.Saving.Entries;

/// <summary>Collects the entries of one save after another and makes their file, always in the same memory.</summary>
internal sealed class SaveWriter
{
    private readonly OrderedDictionary<string, Range> _entries = [];
    private readonly Utf8Buffer _file = new();
    private readonly SnapshotCopier _snapshots;
    private readonly JsonSerializer _plain, _withTypeNames;
    private Utf8Buffer _text = new(), _lastText = new();
    private JsonWriter _json = null!;

    public SaveWriter(SaveJson forms)
    {
        _snapshots = new(forms.CreateSerializer(withTypeNames: true));
        (_plain, _withTypeNames) = (forms.CreateSerializer(withTypeNames: false), forms.CreateSerializer(withTypeNames: true));
        _withTypeNames.Converters.Add(_snapshots);
    }

    public IEnumerable<(string Key, string Text)> Entries =>
        _entries.Select(entry => (entry.Key, Encoding.UTF8.GetString(_text.Bytes[entry.Value])));

    /// <param name="afresh">Takes no text over from the save before.</param>
    public void Begin(bool afresh)
    {
        (_text, _lastText) = (_lastText, _text);
        _text.Clear();
        _entries.Clear();
        _snapshots.Begin(_text, afresh ? null : _lastText);
        _json = new JsonTextWriter(_text);
    }

    public void Add(string key, object? value, bool withTypeNames)
    {
        var start = _text.Length;
        (withTypeNames ? _withTypeNames : _plain).Serialize(_json, value);
        _entries.Add(key, start.._text.Length);
    }

    /// <summary>Ends the save, on any thread. The bytes are what <see cref="GameSaveDictionary"/> reads, and last until the next.</summary>
    public ReadOnlyMemory<byte> Finish()
    {
        AddChecksums();
        _file.Clear();
        _file.Write("{\"keys\":[\""u8);
        for (var i = 0; i < _entries.Count; i++)
        {
            if (i > 0) _file.Write("\",\""u8);
            _file.Write(_entries.GetAt(i).Key);
        }

        _file.Write("\"],\"values\":[\""u8);
        for (var i = 0; i < _entries.Count; i++)
        {
            if (i > 0) _file.Write("\",\""u8);
            WriteEscaped(_text.Bytes[_entries.GetAt(i).Value]);
        }

        _file.Write("\"]}"u8);
        return _file.Memory;
    }

    private void AddChecksums()
    {
        var start = _text.Length;
        _json.WriteStartObject();
        foreach (var (key, place) in _entries)
        {
            _json.WritePropertyName(key);
            _json.WriteValue(Checksums.Of(_text.Bytes[place]));
        }

        _json.WriteEndObject();
        // Second, because the file's form fixes which key is the first and which the last.
        _entries.Insert(1, Checksums.Key, start.._text.Length);
    }

    // An entry is JSON itself, so its control characters are escaped already.
    private void WriteEscaped(ReadOnlySpan<byte> entry)
    {
        while (entry.IndexOfAny("\"\\"u8) is >= 0 and var next)
        {
            _file.Write(entry[..next]);
            _file.Write([(byte)'\\', entry[next]]);
            entry = entry[(next + 1)..];
        }

        _file.Write(entry);
    }
}

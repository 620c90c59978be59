using System.Text;
using Newtonsoft.Json;

namespace Game.App.Saving.Entries;

/// <summary>Serialises the entries of a save into the content of its file. Its buffers are reused for the next save.</summary>
internal sealed class SaveWriter
{
    private readonly OrderedDictionary<string, Range> _entries = [];
    private readonly Utf8Buffer _file = new();
    private readonly SnapshotCopier _snapshots;
    private readonly JsonSerializer _plain;
    private readonly JsonSerializer _withTypeNames;
    private Utf8Buffer _text = new();
    private Utf8Buffer _lastText = new();
    private JsonWriter _json = null!;

    public SaveWriter(SaveJson json)
    {
        _snapshots = new(json.CreateSerializer(withTypeNames: true));
        _plain = json.CreateSerializer(withTypeNames: false);
        _withTypeNames = json.CreateSerializer(withTypeNames: true);
        _withTypeNames.Converters.Add(_snapshots);
    }

    public IEnumerable<(string Key, string Text)> Entries =>
        _entries.Select(entry => (entry.Key, Encoding.UTF8.GetString(_text.Bytes[entry.Value])));

    /// <param name="reuseUnchanged">Copies the text of unchanged <see cref="ISnapshot"/> records from the last save.</param>
    public void Begin(bool reuseUnchanged)
    {
        (_text, _lastText) = (_lastText, _text);
        _text.Clear();
        _file.Clear();
        _entries.Clear();
        _snapshots.Begin(_text, reuseUnchanged ? _lastText : null);
        _json = new JsonTextWriter(_text);
    }

    public void Add(string key, object? value, bool withTypeNames)
    {
        var start = _text.Length;
        var serializer = withTypeNames ? _withTypeNames : _plain;
        try
        {
            serializer.Serialize(_json, value);
        }
        catch
        {
            // The failure may have left the writers inside an object.
            _json = new JsonTextWriter(_text);
            _snapshots.RenewWriter();
            throw;
        }

        _entries.Add(key, start.._text.Length);
    }

    /// <summary>Adds an entry with the text of an earlier save.</summary>
    public void AddText(string key, string text)
    {
        var start = _text.Length;
        _text.Write(text);
        _entries.Add(key, start.._text.Length);
    }

    /// <summary>
    /// Returns the content of the file, which <see cref="GameSaveDictionary"/> reads; it is valid until the next save begins. May be
    /// called on any thread, and again after a failed write.
    /// </summary>
    public ReadOnlyMemory<byte> Finish()
    {
        if (_file.Length > 0) return _file.Memory;

        AddChecksums();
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
        // Inserted second, because the file format fixes the first and the last key.
        _entries.Insert(1, Checksums.Key, start.._text.Length);
    }

    // Escapes only quotes and backslashes: an entry is JSON, so its control characters are escaped already.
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

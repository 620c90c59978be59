using Newtonsoft.Json;

namespace Game.App.Saving.Entries;

/// <summary>Writes an <see cref="ISnapshot"/> that is unchanged since the last save by copying its text from that save.</summary>
/// <param name="changedSerializer">Writes the other ones.</param>
internal sealed class SnapshotCopier(JsonSerializer changedSerializer) : JsonConverter
{
    private Dictionary<object, Range> _ranges = [];
    private Dictionary<object, Range> _lastRanges = [];
    private Utf8Buffer _text = null!;
    private Utf8Buffer? _lastText;
    private JsonWriter _changedWriter = null!;

    public override bool CanRead => false;

    /// <param name="text">The buffer that the next save is written to.</param>
    /// <param name="lastText">The text of the last save; null to copy nothing.</param>
    public void Begin(Utf8Buffer text, Utf8Buffer? lastText)
    {
        _text = text;
        _lastText = lastText;
        (_ranges, _lastRanges) = (_lastRanges, _ranges);
        _ranges.Clear();
        RenewWriter();
    }

    public void RenewWriter() => _changedWriter = new JsonTextWriter(_text);

    public override bool CanConvert(Type objectType) => objectType.IsAssignableTo(typeof(ISnapshot));

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        // Makes the writer add the comma and count a value. The text itself is written directly into the buffer.
        writer.WriteRawValue("");
        var start = _text.Length;
        if (_lastText is not null && _lastRanges.TryGetValue(value!, out var range)) _text.Write(_lastText.Bytes[range]);
        else changedSerializer.Serialize(_changedWriter, value);
        _ranges[value!] = start.._text.Length;
    }

    public override object ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) =>
        throw new NotSupportedException();
}

using Newtonsoft.Json;

namespace Game.App.Saving.Entries;

/// <summary>Writes an <see cref="ISnapshot"/> that the last save held too by copying its text from there.</summary>
internal sealed class SnapshotCopier(JsonSerializer serializerOfNew) : JsonConverter
{
    private Dictionary<object, Range> _places = [], _lastPlaces = [];
    private Utf8Buffer _text = null!;
    private Utf8Buffer? _lastText;
    private JsonWriter _writerOfNew = null!;

    public override bool CanRead => false;

    /// <param name="text">What the coming save is written into.</param>
    public void Begin(Utf8Buffer text, Utf8Buffer? lastText)
    {
        (_text, _lastText, _places, _lastPlaces) = (text, lastText, _lastPlaces, _places);
        _places.Clear();
        _writerOfNew = new JsonTextWriter(text);
    }

    public override bool CanConvert(Type objectType) => objectType.IsAssignableTo(typeof(ISnapshot));

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        // The writer sets the comma and counts the value as written; its text goes straight into the buffer.
        writer.WriteRawValue("");
        var start = _text.Length;
        if (_lastText is not null && _lastPlaces.TryGetValue(value!, out var place)) _text.Write(_lastText.Bytes[place]);
        else serializerOfNew.Serialize(_writerOfNew, value);
        _places[value!] = start.._text.Length;
    }

    public override object ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) =>
        throw new NotSupportedException();
}

using static Tarnwick.Utils.EncodedJsonInspector;

namespace Tarnwick.Utils;

/// <summary>Splits one level of a JSON text. It is tolerant: a quote always ends a name, and either bracket closes any collection.</summary>
internal sealed class JsonSplitter(string text, int levelOfValues)
{
    private const int NegligibleRest = 6;

    private int _position;

    private string Rest => text[_position..];

    /// <summary>The object or list; null, with an error in the log, when the text is neither.</summary>
    public JsonBase? Split()
    {
        switch (Peek())
        {
            case '[':
                _position++;
                return ReadList();
            case '{':
                _position++;
                return ReadClass();
            case '"':
                return ReadClass();
            case { } other:
                return Fail("Is not collection. First symbol: " + other);
            case null:
                return null;
        }
    }

    private static JsonClass? Fail(string message)
    {
        Report(message);
        return null;
    }

    private static void Report(string message) => Log.Error(World.Local<PathNames>().Locate(message));

    private JsonList ReadList()
    {
        var values = new List<JsonBase>();
        while (ReadValue() is { } value)
        {
            if (!string.IsNullOrWhiteSpace(value)) values.Add(new JsonString(value, levelOfValues));
        }

        return new JsonList(values);
    }

    private JsonClass? ReadClass()
    {
        var properties = new List<JsonProperty>();
        while (Peek() is { } symbol)
        {
            if (symbol is ']' or '}')
            {
                if (Rest.Length >= NegligibleRest)
                    Report($"End of collection detected a bit too early. Left {Rest.Length} symbols: {Rest}");
                _position++;
                continue;
            }

            if (symbol != '"') return Fail($"Was expecting variable name: {Rest} ");
            if (ReadName() is not { } name || Peek() is not { } separator) break;
            if (separator != ':') return Fail("Was Expecting two dots " + Rest);

            _position++;
            if (ReadValue() is not { } value) break;
            properties.Add(new JsonProperty(name, new JsonString(value, levelOfValues)));
        }

        return properties.Count > 0 ? new JsonClass(properties) : null;
    }

    /// <summary>The next character that is not a space.</summary>
    private char? Peek()
    {
        while (_position < text.Length && text[_position] == ' ') _position++;
        return _position < text.Length ? text[_position] : null;
    }

    private string? ReadName()
    {
        var start = _position + 1;
        var end = text.IndexOf('"', start);
        if (end < 0) return null;

        _position = end + 1;
        return text[start..end];
    }

    /// <summary>Up to the comma or bracket that ends the value; null when the text ends first.</summary>
    private string? ReadValue()
    {
        var start = _position;
        var depth = 0;
        var inQuotes = false;
        while (_position < text.Length)
        {
            var symbol = text[_position++];
            if (symbol == '"') inQuotes = !inQuotes;
            if (inQuotes) continue;

            if (symbol is '[' or '{') depth++;
            if (symbol is ']' or '}') depth--;
            if (depth < 0 || (depth == 0 && symbol == ',')) return text[start..(_position - 1)];
        }

        return null;
    }
}

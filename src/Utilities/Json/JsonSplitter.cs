using static Tarnwick.Utils.EncodedJsonInspector;

namespace Tarnwick.Utils;

/// <summary>Splits one level of a JSON text. Tolerant: either bracket closes any collection.</summary>
internal sealed class JsonSplitter(string text, int levelOfValues, ErrorSeries errors)
{
    private const int NegligibleRest = 6;
    private const int LongestQuote = 100;

    private int _position;
    private bool _hasEndedEarly;

    /// <summary>The beginning of what is left, for an error message.</summary>
    private string Rest => text[_position..].ToElipsisString(LongestQuote);

    private int RestLength => text.Length - _position;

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

    private JsonClass? Fail(string message)
    {
        Report(message);
        return null;
    }

    private void Report(string message) => errors.Add(World.Local<PathNames>().Locate(message));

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
                if (!_hasEndedEarly && RestLength >= NegligibleRest)
                {
                    Report($"End of collection detected a bit too early. Left {RestLength} symbols: {Rest}");
                    _hasEndedEarly = true;
                }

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
        _position++;
        var start = _position;
        return TryPassQuote() ? text[start..(_position - 1)] : null;
    }

    /// <summary>Moves behind the quote that ends a name or a text; false when there is none.</summary>
    private bool TryPassQuote()
    {
        while (_position < text.Length)
        {
            var symbol = text[_position++];
            if (symbol == '"') return true;
            if (symbol == '\\') _position++; // The next symbol is a part of the text, even if it is a quote.
        }

        return false;
    }

    /// <summary>Up to the comma or bracket that ends the value; null when the text ends first.</summary>
    private string? ReadValue()
    {
        var start = _position;
        var depth = 0;
        while (_position < text.Length)
        {
            var symbol = text[_position++];
            if (symbol == '"') TryPassQuote();
            if (symbol is '[' or '{') depth++;
            if (symbol is ']' or '}') depth--;
            if (depth < 0 || (depth == 0 && symbol == ',')) return text[start..(_position - 1)];
        }

        return null;
    }
}

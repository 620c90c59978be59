using System.Globalization;
using Newtonsoft.Json;

namespace Game.Data.Tables;

/// <summary>Reads the rows of a table one by one, so that an invalid row does not affect the others.</summary>
internal static class TableReader
{
    /// <summary>Logs an error and returns null when the text is not a JSON array.</summary>
    public static List<T>? Read<T>(string fileName, string text) where T : class
    {
        try
        {
            var start = new Reader(text).MoveToValue();
            if (start == JsonToken.StartArray) return ReadRows<T>(fileName, text);
            if (start != JsonToken.Null) throw new JsonException("A table is a JSON array of rows.");
            Log.Error("Deserialized list is null " + fileName);
        }
        catch (JsonException exception)
        {
            Log.Exception(exception);
            Log.Error($"Failed to parce {fileName}: List<{typeof(T).Name}> from {text}");
        }
        return null;
    }

    private static List<T> ReadRows<T>(string fileName, string text) where T : class
    {
        var serializer = JsonSerializer.Create(new() { ObjectCreationHandling = ObjectCreationHandling.Replace });
        var rows = new List<T>();
        var reader = Reader.SkipRows(text, 0);
        for (var number = 1; reader.MoveToValue() != JsonToken.EndArray; number++)
        {
            var line = reader.LineNumber;
            try
            {
                rows.Add(serializer.Deserialize<T>(reader) ?? throw new JsonException("The row is null."));
            }
            catch (Exception exception) when (exception is JsonException or FormatException or ArgumentException or OverflowException)
            {
                Log.Error($"{fileName}.json, line {line}: the row is skipped; mend or remove it. {exception.Message}");

                // Starts again from the beginning, because the position of the reader is undefined after an exception.
                reader = Reader.SkipRows(text, number);
            }
        }
        return rows;
    }

    private sealed class Reader : JsonTextReader
    {
        public Reader(string text) : base(new StringReader(text)) => DateParseHandling = DateParseHandling.None;

        public static Reader SkipRows(string text, int count)
        {
            var reader = new Reader(text);
            reader.MoveToValue();
            for (var row = 0; row < count; row++)
            {
                reader.MoveToValue();
                reader.Skip();
            }
            return reader;
        }

        public JsonToken MoveToValue()
        {
            do
            {
                if (!Read()) throw new JsonException("The table ends too early.");
            }
            while (TokenType == JsonToken.Comment);
            return TokenType;
        }

        // Tables exported from a spreadsheet contain numbers as strings, with "." or "," as decimal separator.
        public override double? ReadAsDouble() => MoveToValue() switch
        {
            JsonToken.Null or JsonToken.EndArray => null,
            JsonToken.String when Value is "" => null,
            JsonToken.Integer or JsonToken.Float => SetNumber(Convert.ToDouble(Value, CultureInfo.InvariantCulture)),
            JsonToken.String when ((string)Value!).TryReadDecimal(out var number) => SetNumber(number),
            _ => throw new JsonException($"'{Value}' at {Path} is not a number."),
        };

        private double SetNumber(double number)
        {
            SetToken(JsonToken.Float, number, updateIndex: false);
            return number;
        }
    }
}

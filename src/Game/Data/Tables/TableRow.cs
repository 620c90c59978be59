using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Data.Tables;

/// <summary>A row of a table's file, which can be read although others are damaged.</summary>
/// <param name="Line">The line in which it begins.</param>
internal sealed record TableRow(string Text, int Line)
{
    private static readonly JsonSerializerSettings Settings = new() { ObjectCreationHandling = ObjectCreationHandling.Replace };

    /// <summary>Empty for a damaged row that is no object.</summary>
    public JObject Cells => field ??= Json as JObject ?? [];

    public string? Id => Cells.GetValue("ID", StringComparison.OrdinalIgnoreCase) is JValue { Value: { } id } ? TableValue.Text(id) : null;

    private JToken Json => field ??= JToken.ReadFrom(ReaderOf(Text));

    /// <summary>Returns null for the text "null". Throws a <see cref="JsonException"/> for anything else that is no table.</summary>
    public static List<TableRow>? Split(string table)
    {
        table = table.Replace("\r\n", "\n").Replace('\r', '\n');
        using var reader = ReaderOf(table);
        var start = MoveToValue(reader);
        if (start == JsonToken.Null) return null;
        if (start != JsonToken.StartArray) throw new JsonException("A table is a JSON array of rows.");

        var rows = new List<TableRow>();
        var line = 1;
        var lineStart = 0;
        var end = Position();
        while (MoveToValue(reader) != JsonToken.EndArray)
        {
            var firstLine = reader.LineNumber;
            reader.Skip();
            var rowStart = end;
            end = Position();
            rows.Add(new TableRow(table[rowStart..end].TrimStart(' ', '\t', '\n', ','), firstLine));
        }

        return rows;

        // The reader only knows its position within the line.
        int Position()
        {
            for (; line < reader.LineNumber; line++) lineStart = table.IndexOf('\n', lineStart) + 1;
            return lineStart + reader.LinePosition;
        }
    }

    /// <summary>Returns null for anything that is no table.</summary>
    public static List<TableRow>? TrySplit(string? table)
    {
        try
        {
            return table is null ? null : Split(table);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Reads a whole table in half the time that it takes row by row. Returns null if anything in it is invalid.</summary>
    public static List<T>? TryReadAll<T>(string table) where T : class
    {
        using var reader = new TolerantReader(table);
        try
        {
            return JsonSerializer.Create(Settings).Deserialize<List<T>>(reader) is { } rows && !rows.Contains(null!) ? rows : null;
        }
        catch (Exception exception) when (IsInvalid(exception))
        {
            return null;
        }
    }

    /// <summary>Throws a <see cref="FormatException"/> that names the column and the cell.</summary>
    public object Read(Type type)
    {
        using var reader = new TolerantReader(Text);
        try
        {
            return JsonSerializer.Create(Settings).Deserialize(reader, type) ?? throw new JsonException("The row is null.");
        }
        catch (Exception exception) when (IsInvalid(exception))
        {
            var column = reader.Path == "" ? "The row" : reader.Path;
            throw new FormatException($"{column} cannot be {Json.SelectToken(reader.Path)?.ToString(Formatting.None)}.", exception);
        }
    }

    private static bool IsInvalid(Exception exception) =>
        exception is JsonException or FormatException or ArgumentException or OverflowException;

    private static JsonTextReader ReaderOf(string text) => new(new StringReader(text)) { DateParseHandling = DateParseHandling.None };

    private static JsonToken MoveToValue(JsonTextReader reader)
    {
        do
        {
            if (!reader.Read()) throw new JsonException("The table ends too early.");
        }
        while (reader.TokenType == JsonToken.Comment);
        return reader.TokenType;
    }

    private sealed class TolerantReader : JsonTextReader
    {
        public TolerantReader(string text) : base(new StringReader(text)) => DateParseHandling = DateParseHandling.None;

        // NaN, Infinity and 1e999 are numbers for the base class.
        public override bool Read()
        {
            var hasRead = base.Read();
            if (Value is double number && !double.IsFinite(number)) throw new JsonException($"{number} is no number of a table.");
            return hasRead;
        }

        // Tables exported from a spreadsheet contain numbers as strings, with "." or "," as decimal separator.
        public override double? ReadAsDouble() => MoveToValue(this) switch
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

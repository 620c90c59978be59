using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using static Game.Data.Sheets.CSVParseUtils;

namespace Game.Data.Sheets;

/// <summary>Turns the text of a cell into JSON.</summary>
public interface IParser
{
    string Parse(string text);
}

/// <summary>The parsers by the name of the column, or of the rule after the "$" in its name.</summary>
public sealed class CsvParseFactory
{
    public const string REWARD_ID = "Rewards";
    public const string TypeValueRule = "TV";
    public const string JsonRule = "JSON";

    private readonly CsvDefaultParser _default = new();
    private readonly Dictionary<string, IParser> _parsers = new()
    {
        [REWARD_ID] = new CsvRewardParser(),
        [TypeValueRule] = new CsvBaseCollectionParser(),
        [JsonRule] = new CsvJsonObjectParser(),
    };

    public bool TryGetParcer(string name, out IParser parser) => _parsers.TryGetValue(name, out parser!);

    public IParser GetParser(string name) => _parsers.GetValueOrDefault(name, _default);

    public string Parse(string name, string value) => value == "" ? "\"\"" : GetParser(name).Parse(value);
}

/// <summary>"Money:100;Gems:5" becomes a list of objects with Type and Value.</summary>
public sealed class CsvRewardParser : IParser
{
    public string Parse(string text) => WrapToSquareBracket(text.Trim().Split(';').Select(part =>
        part.Trim().Split(':') is [var type, var value, ..]
            ? WrapToCurlyBracket([WrapToJsonPair("Type", type), WrapToJsonPair("Value", value)])
            : throw new FormatException($"CsvRewardParser Error. {text} can't splitted")));
}

/// <summary>Turns "Money:100;Gems:5" into a list of objects with Type and Value, where the values may contain ":".</summary>
public class CsvBaseCollectionParser : IParser
{
    public string Parse(string text) => $"[{string.Join(',', text.Trim().Split(';').Select(ParseObject))}]";

    protected virtual string ParseObject(string part) => part.Trim().Split(':', 2) is [var type, var value]
        ? JsonConvert.SerializeObject(new { Type = type.Trim(), Value = value.Trim() })
        : throw new FormatException($"CsvRewardParser Error. {part} can't splitted");
}

/// <summary>A JSON object.</summary>
public class CsvJsonObjectParser : IParser
{
    public string Parse(string text) => JsonContainer.Read<JObject>(text).ToString();
}

/// <summary>A list stays as it is, and anything else becomes a text.</summary>
public sealed class CsvDefaultParser : IParser
{
    public string Parse(string text) => text.Contains('[') ? text : WrapToQuotes(text);
}

/// <summary>Puts JSON together, without escaping. Lists keep a comma at their end, which <see cref="JsonContainer"/> accepts.</summary>
public static class CSVParseUtils
{
    public static string WrapToQuotes(string text) => $"\"{text}\"";

    public static string WrapToJsonPair(string key, string value) => $"{WrapToQuotes(key)}:{WrapToQuotes(value)}";

    public static string WrapToSquareBracket(IEnumerable<string> elements) => $"[{WithCommas(elements)}]";

    public static string WrapToCurlyBracket(IEnumerable<string> elements) => $"{{{WithCommas(elements)}}}";

    private static string WithCommas(IEnumerable<string> elements) => string.Concat(elements.Select(element => element + ","));
}

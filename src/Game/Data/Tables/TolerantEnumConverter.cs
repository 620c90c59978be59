using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Newtonsoft.Json.Linq;

namespace Game.Data.Tables;

/// <summary>Reads a name in any case or a defined number. For anything else it returns the first value, so that the row is kept.</summary>
public sealed class TolerantEnumConverter : StringEnumConverter
{
    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        var token = JToken.Load(reader);
        var text = token.ToString();
        if (Enum.TryParse(objectType, text, ignoreCase: true, out var value) && Enum.IsDefined(objectType, value)) return value;
        if (token.Type == JTokenType.String)
        {
            var known = string.Join(", ", Enum.GetNames(objectType));
            TwLog.ChillLogger.LogErrorOnce($"'{text}' is no {objectType.Name}; use one of {known}", $"{objectType.Name}.{text}");
        }
        return Enum.GetValues(objectType).GetValue(0);
    }
}

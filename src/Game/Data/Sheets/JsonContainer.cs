using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Data.Sheets;

/// <summary>Collects the cells of one record.</summary>
public sealed class JsonContainer
{
    public JObject Result { get; } = [];

    /// <summary>Reads JSON without converting texts that look like dates. Throws when anything follows it.</summary>
    public static T Read<T>(string text) where T : JToken
    {
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        var json = (T)JToken.ReadFrom(reader);
        while (reader.Read())
        {
            // Only comments can follow. The reader throws at anything else.
        }
        return json;
    }

    /// <summary>Adds a text, a list or an object. Throws for a list that cannot be read or added.</summary>
    public void Add(string name, string text)
    {
        if (text.StartsWith('['))
        {
            try
            {
                Append(name, Read<JArray>(text));
            }
            catch (Exception exception)
            {
                throw new FormatException($"IN ARRAY:\nKEY: {name}\nVALUE: {text}", exception);
            }
        }
        else if (!IsObject(text) || !Log.Guard(() => Append(name, Read<JObject>(text)), name))
        {
            Result[name] = text;
        }
    }

    /// <summary>Adds a property to an element of a list, which is created when it is missing.</summary>
    public void AddNestedElement(string list, string name, string text, int index)
    {
        var property = new JProperty(name, text.StartsWith('[') ? ReadArray(text) : text);
        if (Result[list] is not { } elements) Append(list, new JArray(new JObject(property)));
        else if (index < ((JArray)elements).Count) elements[index]!.First!.AddAfterSelf(property);
        else ((JArray)elements).Add(new JObject(property));
    }

    // A text may begin with a placeholder, such as "{0}".
    private static bool IsObject(string text) => text is ['{', not (>= '0' and <= '9'), ..];

    private static JToken ReadArray(string text)
    {
        if (Log.Guard(() => Read<JArray>(text), otherwise: null, "a cell") is { } array) return array;

        Log.Error("Failed to create JArray from" + text);
        return text;
    }

    // The first column of a table is its id, so a list there is a mistake in the spreadsheet.
    private void Append(string name, JToken value)
    {
        if (!Result.HasValues) throw new FormatException("The first column of a record needs a text.");
        Result.Add(name, value);
    }
}

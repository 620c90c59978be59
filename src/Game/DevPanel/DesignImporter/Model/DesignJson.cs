using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Newtonsoft.Json.Serialization;

namespace DesignImporter.Editor;

/// <summary>Reads the design tool's replies.</summary>
internal static class DesignJson
{
    // Each level of nodes takes two: a list and an object. The stack of a worker overflows at about 270 levels.
    private const int MaxDepth = 200;

    private static readonly JsonSerializerSettings Settings = new()
    {
        ContractResolver = new DefaultContractResolver { NamingStrategy = new CamelCaseNamingStrategy() },
        Converters = { new KnownNameConverter() },
        MaxDepth = MaxDepth,
        MetadataPropertyHandling = MetadataPropertyHandling.Ignore,
        NullValueHandling = NullValueHandling.Ignore,
    };

    /// <summary>Can be called on any thread.</summary>
    /// <exception cref="JsonException">The text is no JSON, is cut off, or is nested too deeply.</exception>
    public static T Read<T>(string text) where T : class =>
        JsonConvert.DeserializeObject<T>(text, Settings) ?? throw new JsonSerializationException("The text is empty.");

    /// <summary>The design tool adds names now and then. An unknown one reads as the first value.</summary>
    private sealed class KnownNameConverter : StringEnumConverter
    {
        public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) =>
            Enum.TryParse(objectType, reader.Value as string, out var known) ? known : Activator.CreateInstance(objectType);
    }
}

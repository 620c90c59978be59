using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace DesignImporter.Editor;

/// <summary>A value of the design tool that the importer does not need. One of an unexpected kind is skipped.</summary>
[AttributeUsage(AttributeTargets.Property)]
internal sealed class UnusedAttribute : Attribute;

/// <summary>Reads the design tool's replies.</summary>
internal static class DesignJson
{
    // Each level of nodes takes two: a list and an object. The stack of a worker overflows at about 270 levels.
    private const int MaxDepth = 200;

    private static readonly JsonSerializerSettings Settings = new()
    {
        ContractResolver = new Records { NamingStrategy = new CamelCaseNamingStrategy() },
        Converters = { new KnownNameConverter() },
        MaxDepth = MaxDepth,
        MetadataPropertyHandling = MetadataPropertyHandling.Ignore,
        NullValueHandling = NullValueHandling.Ignore,
    };

    /// <summary>Can be called on any thread.</summary>
    /// <exception cref="JsonException">The text is no JSON, is cut off, or is nested too deeply.</exception>
    public static T Read<T>(string text) where T : class =>
        JsonConvert.DeserializeObject<T>(text, Settings) ?? throw new JsonSerializationException("The text is empty.");

    private sealed class Records : DefaultContractResolver
    {
        protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
        {
            var property = base.CreateProperty(member, memberSerialization);
            if (member.IsDefined(typeof(UnusedAttribute))) property.Converter = new UnusedConverter();
            return property;
        }
    }

    /// <summary>Leaves out a value of an unexpected kind.</summary>
    private sealed class UnusedConverter : JsonConverter
    {
        public override bool CanWrite => false;

        public override bool CanConvert(Type objectType) => true;

        public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
        {
            var value = JToken.Load(reader);
            try
            {
                return value.ToObject(objectType, serializer);
            }
            catch (Exception exception) when (exception is JsonException or FormatException or OverflowException)
            {
                return existingValue;
            }
        }

        public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => throw new NotSupportedException();
    }

    /// <summary>The design tool adds names now and then. An unknown one reads as the first value.</summary>
    private sealed class KnownNameConverter : StringEnumConverter
    {
        public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) =>
            Enum.TryParse(objectType, reader.Value as string, out var known) ? known : Activator.CreateInstance(objectType);
    }
}

using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Engine.Platform;

/// <summary>Makes <see cref="PlainJson"/> store a field that is not public.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class StoredAttribute : Attribute;

/// <summary>Lets an object copy data that cannot be stored into fields that can, and back.</summary>
public interface ISerializationHooks
{
    void OnBeforeSerialize();

    void OnAfterDeserialize();
}

/// <summary>
/// Objects as JSON of their public and <see cref="StoredAttribute"/> fields, in declaration order and without type names.
/// </summary>
public static class PlainJson
{
    private static readonly JsonSerializerSettings Settings = new()
    {
        ContractResolver = new FieldsOnly(),
        DateParseHandling = DateParseHandling.None,
        ObjectCreationHandling = ObjectCreationHandling.Replace,
        MetadataPropertyHandling = MetadataPropertyHandling.Ignore,
    };

    public static string ToJson(object? value, bool pretty = false) =>
        value is null ? "" : JsonConvert.SerializeObject(value, pretty ? Formatting.Indented : Formatting.None, Settings);

    /// <summary>Returns the default for an empty text, and throws a <see cref="JsonException"/> for a damaged one.</summary>
    public static T? FromJson<T>(string json) => FromJson(json, typeof(T)) is T value ? value : default;

    public static object? FromJson(string json, Type type) =>
        string.IsNullOrEmpty(json) ? null : JsonConvert.DeserializeObject(json, type, Settings);

    /// <summary>Sets the fields that the text names; the others keep their values.</summary>
    public static void Overwrite(string json, object target)
    {
        if (!string.IsNullOrEmpty(json)) JsonConvert.PopulateObject(json, target, Settings);
    }

    private sealed class FieldsOnly : DefaultContractResolver
    {
        private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

        // A collection that implements ISerializationHooks is stored as its fields, not as its items.
        protected override JsonContract CreateContract(Type type)
        {
            if (!type.IsAssignableTo(typeof(ISerializationHooks))) return base.CreateContract(type);
            var contract = CreateObjectContract(type);
            contract.OnSerializingCallbacks.Add(static (value, _) => ((ISerializationHooks)value).OnBeforeSerialize());
            contract.OnDeserializedCallbacks.Add(static (value, _) => ((ISerializationHooks)value).OnAfterDeserialize());
            return contract;
        }

        protected override IList<JsonProperty> CreateProperties(Type type, MemberSerialization memberSerialization) =>
            [.. StoredFields(type).Select(field => CreateProperty(field, MemberSerialization.Fields))];

        private static IEnumerable<FieldInfo> StoredFields(Type? type) => type is null
            ? []
            : StoredFields(type.BaseType).Concat(type.GetFields(Own).Where(IsStored).OrderBy(field => field.MetadataToken));

        private static bool IsStored(FieldInfo field) =>
            field.IsDefined(typeof(StoredAttribute))
            || (field is { IsPublic: true, IsInitOnly: false } && !field.IsDefined(typeof(NonSerializedAttribute)));
    }
}

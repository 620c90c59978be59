using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Game.App.Saving.Entries;

/// <summary>Reads and writes saved values as JSON, with or without the class name of every object.</summary>
internal sealed class SaveJson
{
    public static readonly IContractResolver Contracts = JsonSerializer.Create().ContractResolver;

    // Replace, because saved elements would otherwise be added to those that a constructor has created.
    private static readonly JsonSerializerSettings Plain = new()
    {
        ObjectCreationHandling = ObjectCreationHandling.Replace,
        DateParseHandling = DateParseHandling.None,
    };

    private readonly JsonSerializerSettings _withTypeNames;

    public SaveJson(IEnumerable<Type> savedTypes) => _withTypeNames = new(Plain)
    {
        TypeNameHandling = TypeNameHandling.Objects,
        // SavedTypes returns short names already. Simple would shorten them again, which allocated most of the memory of a save.
        TypeNameAssemblyFormatHandling = TypeNameAssemblyFormatHandling.Full,
        SerializationBinder = new SavedTypes(savedTypes),
    };

    public JsonSerializer CreateSerializer(bool withTypeNames) => JsonSerializer.Create(withTypeNames ? _withTypeNames : Plain);

    public object? Read(string text, Type type, bool withTypeNames)
    {
        var serializer = CreateSerializer(withTypeNames);
        serializer.CheckAdditionalContent = true;
        return serializer.Deserialize(new FiniteReader(text), type);
    }

    // Rejects NaN and infinity, which a setter might silently turn into 0, so that the entry is restored from the backup.
    private sealed class FiniteReader(string text) : JsonTextReader(new StringReader(text))
    {
        public override bool Read() => Checked(base.Read());

        public override double? ReadAsDouble() => Checked(base.ReadAsDouble());

        private T Checked<T>(T result) =>
            Value is double number && !double.IsFinite(number) ? throw new JsonException($"{Path} is {number}.") : result;
    }
}

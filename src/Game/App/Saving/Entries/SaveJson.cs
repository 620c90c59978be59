using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Game.App.Saving.Entries;

/// <summary>The two text forms of saved values: plain, and with the class of every object named.</summary>
internal sealed class SaveJson
{
    public static readonly IContractResolver Contracts = JsonSerializer.Create().ContractResolver;

    // Lists and dictionaries that a constructor has filled are replaced by the saved ones, not added to.
    private static readonly JsonSerializerSettings Plain = new()
    {
        ObjectCreationHandling = ObjectCreationHandling.Replace,
        DateParseHandling = DateParseHandling.None,
    };

    private readonly JsonSerializerSettings _withTypeNames;

    public SaveJson(IEnumerable<Type> savedTypes) => _withTypeNames = new(Plain)
    {
        TypeNameHandling = TypeNameHandling.Objects,
        // The binder's names are short already; shortening them again was most of the garbage of a save.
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

    // A setter may turn NaN into 0 without a word; refused here, the entry can still be had from the backup.
    private sealed class FiniteReader(string text) : JsonTextReader(new StringReader(text))
    {
        public override bool Read() => Checked(base.Read());

        public override double? ReadAsDouble() => Checked(base.ReadAsDouble());

        private T Checked<T>(T result) =>
            Value is double number && !double.IsFinite(number) ? throw new JsonException($"{Path} is {number}.") : result;
    }
}

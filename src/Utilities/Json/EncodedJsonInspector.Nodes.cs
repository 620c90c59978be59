namespace Tarnwick.Utils;

public sealed partial class EncodedJsonInspector
{
    /// <summary>A part of a JSON text.</summary>
    public abstract partial class JsonBase : IGotReadOnlyName, IGotCount
    {
        public virtual bool HasNestedData => true;

        public abstract string GetReadOnlyName();

        public abstract int GetCount();

        /// <summary>Splits everything below; returns the node that takes this one's place.</summary>
        internal abstract JsonBase DecodeAll(ErrorSeries errors);
    }

    /// <summary>A text that was not split, or not yet.</summary>
    public sealed partial class JsonString : JsonBase
    {
        // Replies come from outside: splitting or drawing endless nesting would end in a stack overflow.
        private const int DeepestLevel = 64;

        private readonly int _level;

        public JsonString(string data, int level = 0)
        {
            _level = level;
            Data = data;
        }

        /// <summary>Without tabs and line breaks. Setting it allows another try at splitting.</summary>
        public string Data
        {
            get;
            set
            {
                field = WithoutLineBreaks(value);
                if (field.AsSpan().TrimStart(' ') is [var first, ..]) DataOnly = first is not ('[' or '{');
            }
        } = "";

        /// <summary>Known to be neither an object nor a list.</summary>
        public bool DataOnly { get; private set; }

        public override bool HasNestedData => !DataOnly;

        public override int GetCount() => Data.Length;

        public override string GetReadOnlyName() => Data.Length == 0 ? "Empty" : Data.Trim();

        /// <summary>Splits one layer; null when the text is no collection.</summary>
        public JsonBase? TryDecodeString()
        {
            using var errors = new ErrorSeries();
            return TryDecodeString(errors);
        }

        internal override JsonBase DecodeAll(ErrorSeries errors) => DataOnly ? this : TryDecodeString(errors)?.DecodeAll(errors) ?? this;

        private JsonBase? TryDecodeString(ErrorSeries errors)
        {
            var decoded = _level < DeepestLevel ? new JsonSplitter(Data, _level + 1, errors).Split() : null;
            DataOnly |= decoded is null;
            return decoded;
        }

        private static string WithoutLineBreaks(string text) =>
            string.Concat(text.Where(static letter => letter is not ('\t' or '\n' or '\r')));
    }

    /// <summary>A named value of an object.</summary>
    public sealed partial class JsonProperty(string name, JsonBase data) : JsonBase
    {
        public string Name => name;

        public JsonBase Data { get; private set; } = data;

        public override int GetCount() => 1;

        public override string GetReadOnlyName() => name + (Data.HasNestedData ? "{}" : Data.GetReadOnlyName());

        internal override JsonBase DecodeAll(ErrorSeries errors)
        {
            Data = Data.DecodeAll(errors);
            return this;
        }
    }

    /// <summary>The values of a list.</summary>
    public sealed partial class JsonList(List<JsonBase> values) : JsonBase
    {
        public IReadOnlyList<JsonBase> Values => values;

        public override int GetCount() => values.Count;

        public override string GetReadOnlyName() => $"[{values.Count}]";

        internal override JsonBase DecodeAll(ErrorSeries errors)
        {
            for (var i = 0; i < values.Count; i++) values[i] = values[i].DecodeAll(errors);
            return this;
        }
    }

    /// <summary>The properties of an object.</summary>
    public sealed partial class JsonClass(List<JsonProperty> properties) : JsonBase
    {
        public IReadOnlyList<JsonProperty> Properties => properties;

        public JsonProperty? TryGetPropertByName(string pname) => properties.Find(property => property.Name == pname);

        public override int GetCount() => properties.Count;

        public override string GetReadOnlyName() => $"{{{properties.Count}}}";

        internal override JsonBase DecodeAll(ErrorSeries errors)
        {
            properties.ForEach(property => property.DecodeAll(errors));
            return this;
        }
    }
}

using System.Diagnostics.CodeAnalysis;

namespace Tarnwick.Utils;

/// <summary>Holders for an object whose subclass is chosen by hand among those beside its base class.</summary>
public static partial class TypedInstance
{
    /// <summary>Keeps the name of the object's class and its JSON, and makes the object from them when it is first asked for.</summary>
    public abstract partial class JsonSerializable<T> : ISerializationHooks where T : class
    {
        // The names of the fields are the names in the stored text.
        [Stored] protected string? Type;
        [Stored] protected string? Data;

        /// <summary>The page shows the choice of classes and the JSON.</summary>
        [Stored] private bool _debugJson;

        private T? _decoded;
        private bool _isDecoded;

        public static IReadOnlyList<Type> PossibleTypes => TwSharp.GetTypesAssignableFrom<T>();

        public T? Decoded
        {
            get
            {
                if (!_isDecoded) FromJson();
                return _decoded;
            }
            set
            {
                InstanceType = value?.GetType();
                _decoded = value;
                _isDecoded = true;
            }
        }

        public Type? InstanceType
        {
            get => _isDecoded && _decoded is not null ? _decoded.GetType() : CachedTypes.Get(Type);
            set => Type = value.ToDuvoStringType();
        }

        public bool TryGetDecoded([NotNullWhen(true)] out T? value) => (value = Decoded) is not null;

        public void FromJson()
        {
            if (InstanceType is not { } type)
            {
                Log.Error("Target Type {0} not found".F(Type));
                return;
            }

            // Text that cannot be read leaves no object, because ToJson would then overwrite the text with it.
            _isDecoded = true;
            _decoded = Log.Guard(() =>
            {
                var instance = (T)Activator.CreateInstance(type)!;
                PlainJson.Overwrite(Data ?? "", instance);
                return instance;
            }, otherwise: null, Type);
        }

        public void ToJson()
        {
            if (!_isDecoded || _decoded is not { } instance) return;

            Log.Guard(() =>
            {
                Data = PlainJson.ToJson(instance);
                Type = instance.GetType().ToDuvoStringType();
            });
        }

        /// <summary>Replaces the object by one of another class, which takes over the fields that it has too.</summary>
        public void ChangeType(Type type)
        {
            ToJson();
            _isDecoded = false;
            InstanceType = type;
            FromJson();
        }

        public virtual void OnBeforeSerialize() => ToJson();

        public virtual void OnAfterDeserialize() => _isDecoded = false;

        /// <summary>The possible classes by their short names. Of two with one name, the last counts.</summary>
        public static class CachedTypes
        {
            private static readonly Dictionary<string, Type> ByKey =
                PossibleTypes.GroupBy(type => type.ToDuvoStringType()).ToDictionary(types => types.Key, types => types.Last());

            public static bool TryGet(string? key, [NotNullWhen(true)] out Type? type) => (type = Get(key)) is not null;

            public static Type? Get(string? key) => ByKey.TryGet(key);
        }
    }
}

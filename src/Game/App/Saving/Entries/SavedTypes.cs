using System.Collections.Concurrent;
using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Game.App.Saving.Entries;

/// <summary>Lets a save create only what a save can hold: the given types, the types of their saved members, and their kinds.</summary>
internal sealed partial class SavedTypes : DefaultSerializationBinder
{
    private static readonly ConcurrentDictionary<Type, Type[]> PartsByType = new();
    private static readonly ConcurrentDictionary<Type, (string, string)> Names = new();

    private readonly Lazy<Dictionary<string, Type>> _admitted;

    public SavedTypes(IEnumerable<Type> roots) => _admitted = new(() => Collect(roots));

    public override Type BindToType(string? assemblyName, string typeName) =>
        _admitted.Value.GetValueOrDefault(typeName) ?? throw new JsonSerializationException($"A save may not create {typeName}.");

    public override void BindToName(Type serializedType, out string? assemblyName, out string? typeName)
    {
        var name = NameOf(serializedType);
        // Given as one text, which would otherwise be joined anew for every object of every save.
        (assemblyName, typeName) = (null, name.WithAssembly);
        if (!_admitted.Value.ContainsKey(name.Alone))
            Log.Error($"{serializedType.Name} is saved but would not be read back; declare its member as that class or a base of it.");
    }

    private static Dictionary<string, Type> Collect(IEnumerable<Type> roots)
    {
        var found = new HashSet<Type>();
        var open = new Stack<Type>(roots);
        while (open.TryPop(out var type))
            if (type != typeof(object) && found.Add(type))
                foreach (var part in PartsByType.GetOrAdd(type, PartsOf)) open.Push(part);
        return found.ToDictionary(type => NameOf(type).Alone);
    }

    private static (string Alone, string WithAssembly) NameOf(Type type) => Names.GetOrAdd(type, static named =>
        (AssemblyDetails().Replace(named.FullName!, ""), AssemblyDetails().Replace(named.AssemblyQualifiedName!, "")));

    private static Type[] PartsOf(Type type) => SaveJson.Contracts.ResolveContract(type) switch
    {
        JsonArrayContract list => [list.CollectionItemType ?? typeof(object)],
        JsonDictionaryContract map => [map.CreatedType, map.DictionaryValueType ?? typeof(object)],
        JsonObjectContract record =>
            [.. record.Properties.Where(member => !member.Ignored).Select(member => member.PropertyType!), .. KindsOf(type)],
        _ => [],
    };

    private static IEnumerable<Type> KindsOf(Type type) =>
        type.IsSealed || type.Assembly == typeof(object).Assembly
            ? []
            : type.Assembly.GetTypes().Where(kind => !kind.ContainsGenericParameters && type.IsAssignableFrom(kind));

    [GeneratedRegex(@", (Version|Culture|PublicKeyToken)=[^,\]]+")]
    private static partial Regex AssemblyDetails();
}

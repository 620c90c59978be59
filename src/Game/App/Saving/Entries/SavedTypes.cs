using System.Collections.Concurrent;
using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Game.App.Saving.Entries;

/// <summary>
/// Restricts which classes a save can create: the given types, the types of their saved members, and the subclasses of both.
/// </summary>
internal sealed partial class SavedTypes : DefaultSerializationBinder
{
    private static readonly ConcurrentDictionary<Type, Type[]> ReferencedTypes = new();
    private static readonly ConcurrentDictionary<Type, (string, string)> Names = new();

    private readonly Task<Dictionary<string, Type>> _allowed;

    /// <summary>Examines the types on a worker thread, because reflection is slow. The first entry that is read waits for it.</summary>
    public SavedTypes(IEnumerable<Type> roots) => _allowed = Task.Run(() => Collect(roots));

    public override Type BindToType(string? assemblyName, string typeName) =>
        _allowed.Result.GetValueOrDefault(typeName) ?? throw new JsonSerializationException($"A save may not create {typeName}.");

    public override void BindToName(Type serializedType, out string? assemblyName, out string? typeName)
    {
        var name = NameOf(serializedType);

        // Returned as one text, because the serialiser would join the two for every object of every save.
        assemblyName = null;
        typeName = name.WithAssembly;
        if (!_allowed.Result.ContainsKey(name.Alone))
            Log.Error($"{serializedType.Name} is saved but would not be read back; declare its member as that class or a base of it.");
    }

    private static Dictionary<string, Type> Collect(IEnumerable<Type> roots)
    {
        var found = new HashSet<Type>();
        var unvisited = new Stack<Type>(roots);
        while (unvisited.TryPop(out var type))
        {
            if (type == typeof(object) || !found.Add(type)) continue;

            foreach (var referenced in ReferencedTypes.GetOrAdd(type, FindReferencedTypes)) unvisited.Push(referenced);
        }

        return found.ToDictionary(type => NameOf(type).Alone);
    }

    private static (string Alone, string WithAssembly) NameOf(Type type) => Names.GetOrAdd(type, static named =>
        (AssemblyDetails().Replace(named.FullName!, ""), AssemblyDetails().Replace(named.AssemblyQualifiedName!, "")));

    private static Type[] FindReferencedTypes(Type type) => SaveJson.Contracts.ResolveContract(type) switch
    {
        JsonArrayContract list => [list.CollectionItemType ?? typeof(object)],
        JsonDictionaryContract map => [map.CreatedType, map.DictionaryValueType ?? typeof(object)],
        JsonObjectContract record =>
            [.. record.Properties.Where(member => !member.Ignored).Select(member => member.PropertyType!), .. SubclassesOf(type)],
        _ => [],
    };

    private static IEnumerable<Type> SubclassesOf(Type type) =>
        type.IsSealed || type.Assembly == typeof(object).Assembly
            ? []
            : type.Assembly.GetTypes().Where(other => !other.ContainsGenericParameters && type.IsAssignableFrom(other));

    [GeneratedRegex(@", (Version|Culture|PublicKeyToken)=[^,\]]+")]
    private static partial Regex AssemblyDetails();
}

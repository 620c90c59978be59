using System.Reflection;

namespace Tarnwick.Utils;

public static partial class TwSharp
{
    /// <summary>The concrete classes of <typeparamref name="T"/>'s own assembly that derive from it or implement it.</summary>
    public static IReadOnlyList<Type> GetTypesAssignableFrom<T>() => DerrivedReflectionCache<T>.List;

    /// <summary>The concrete subclasses in the type's own assembly. Scans on every call.</summary>
    public static List<Type> FindAllChildTypes(this Type type) => [.. ConcreteClassesBeside(type).Where(other => other.IsSubclassOf(type))];

    public static T? TryGetClassAttribute<T>(this Type type, bool inherit = false) where T : Attribute =>
        type.IsClass ? type.GetCustomAttributes<T>(inherit).FirstOrDefault() : null;

    /// <summary>Whether an instance can be made with a parameterless constructor.</summary>
    public static bool IsNew(this Type t) =>
        t.IsValueType || (!t.IsPlexoObject() && !t.IsAbstract && t.GetConstructor(Type.EmptyTypes) is not null);

    /// <summary>Whether an element is of exactly that type; a subclass does not count.</summary>
    public static bool ContainsInstanceOfType<T>(this IEnumerable<T> collection, Type type) =>
        collection.Any(element => element?.GetType() == type);

    private static IEnumerable<Type> ConcreteClassesBeside(Type type) =>
        type.Assembly.GetTypes().Where(other => other is { IsClass: true, IsAbstract: false } && other != type);

    private static class DerrivedReflectionCache<T>
    {
        public static readonly IReadOnlyList<Type> List = [.. ConcreteClassesBeside(typeof(T)).Where(typeof(T).IsAssignableFrom)];
    }
}

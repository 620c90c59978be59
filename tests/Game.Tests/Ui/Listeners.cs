using System.Collections;
using System.Reflection;

namespace Game.Tests.Ui;

/// <summary>Counts the subscribers of all streams, properties and buttons that are reachable from the services and the world.</summary>
internal static class Listeners
{
    private const BindingFlags OwnFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Assembly[] Ours = [typeof(World).Assembly, typeof(Singleton).Assembly, typeof(TypedView).Assembly];

    /// <summary>Returns the number of subscribers by field, such as "Currency.Current".</summary>
    public static Dictionary<string, int> Count(TestGame game)
    {
        var counts = new Dictionary<string, int>();
        var seen = new HashSet<object>(ReferenceEqualityComparer.Instance);
        var open = new Stack<(object? Value, string Holder)>([(game.World, ""), (game.Get<DiContainer>().ResolveAll<IService>(), "")]);
        while (open.TryPop(out var next))
        {
            if (next.Value is null or string or MemberInfo || !seen.Add(next.Value)) continue;
            if (ListenersOf(next.Value) is var count and > 0) counts[next.Holder] = counts.GetValueOrDefault(next.Holder) + count;
            foreach (var part in PartsOf(next.Value, next.Holder)) open.Push(part);
        }

        return counts;
    }

    private static int ListenersOf(object value)
    {
        if (value is ClickEvent click) return click.Count;
        if (value.GetType().Assembly != typeof(Unit).Assembly) return 0;

        // The library keeps the observers of subjects and properties in a linked list.
        var count = 0;
        for (var node = Read(value, "root"); node is not null; node = Read(node, "<Next>k__BackingField")) count++;
        return count;
    }

    private static IEnumerable<(object?, string)> PartsOf(object value, string holder) => value switch
    {
        IDictionary table => table.Values.Cast<object?>().Select(part => (part, holder)),
        Array array when array.GetType().GetElementType()!.IsValueType || array.GetType().GetElementType()!.IsPointer => [],
        ICollection list => list.Cast<object?>().Select(part => (part, holder)),
        _ when Ours.Contains(value.GetType().Assembly) => FieldsOf(value.GetType())
            .Where(field => !field.FieldType.IsValueType && !field.FieldType.IsPointer)
            .Select(field => (field.GetValue(value), $"{value.GetType().Name}.{field.Name}")),
        _ => [],
    };

    private static object? Read(object value, string name) =>
        FieldsOf(value.GetType()).FirstOrDefault(field => field.Name == name)?.GetValue(value);

    private static IEnumerable<FieldInfo> FieldsOf(Type? type) =>
        type is null ? [] : type.GetFields(OwnFields).Concat(FieldsOf(type.BaseType));
}

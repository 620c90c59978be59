using System.Diagnostics.CodeAnalysis;

namespace Tarnwick.Utils;

public static partial class TwSharp
{
    /// <summary>Whether an object, or the component of type <typeparamref name="T"/> beside it, may join the list.</summary>
    /// <remarks>A base class that names its subclasses, by attribute or by tags, takes only objects of those.</remarks>
    public static bool CanAdd<T>(this List<T>? list, object? obj, [NotNullWhen(true)] out T? conv, bool onlyIfNew = true)
    {
        conv = list is null || obj.IsMissing() ? default : ConvertTo<T>(obj);
        if (conv.IsDefaultOrNull()) return false;

        var accepted = typeof(T).TryGetDerivedClasses() ?? TaggedTypes.TryGetOrCreate(typeof(T))?.Types;
        if (accepted is not null && !accepted.Contains(obj!.GetType())) return false;
        return !onlyIfNew || !list!.Contains(conv);
    }

    /// <summary>Adds the object if <see cref="CanAdd"/> accepts it.</summary>
    public static List<T>? TryAdd<T>(this List<T>? list, object? ass, bool onlyIfNew = true)
    {
        if (list.CanAdd(ass, out var element, onlyIfNew)) list!.Add(element);
        return list;
    }

    private static T? ConvertTo<T>(object obj)
    {
        if (obj is T element) return element;

        // Any object would have some component, so a list of components takes only what lies beside another component.
        var owner = typeof(T).IsAssignableTo(typeof(Component)) ? (obj as Component).TryGetGameObjectFromObj() : obj as GameObject;
        return owner is null ? default : owner.Components.OfType<T>().FirstOrDefault();
    }
}

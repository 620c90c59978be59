using System.Collections;

namespace Tarnwick.Utils;

/// <summary>Replaces an object by one of another class and copies the state that both have in common.</summary>
public static class TaggedTypesExtensions
{
    public static void ChangeType(ref object? target, Type type) => target = (target as ICfg).TryDecodeInto<object>(type);

    public static void TryChangeObjectType(this IList? list, int index, Type type)
    {
        if (list is not null && index >= 0 && index < list.Count) list[index] = (list[index] as ICfg).TryDecodeInto<object>(type);
    }
}

/*
 * Resizes, copies and edits arrays. An array's length is fixed, so a changed length means a new
 * array stored through the ref parameter, while other references keep the old one.
 */
using System.Diagnostics.CodeAnalysis;

namespace Tarnwick.Utils;

public static partial class TwSharp
{
    public static void ExpandBy<T>([NotNull] ref T[]? array, int add) => Array.Resize(ref array, (array?.Length ?? 0) + add);

    public static void AddAndInit<T>([NotNull] ref T[]? array, int add) where T : new()
    {
        ExpandBy(ref array, add);
        // Fills just the added slots: growing 3 elements by 2 creates objects at 3 and 4.
        foreach (ref var slot in array.AsSpan(^add)) slot = new T();
    }

    public static void Resize<T>([NotNull] ref T[]? array, int to) => Array.Resize(ref array, to);

    public static void Remove<T>(ref T[] array, int ind) => array = [.. array.AsSpan(0, ind), .. array.AsSpan(ind + 1)];

    public static T[] GetCopy<T>(this T[] array) => [.. array];

    /// <summary>Exchanges two elements; does nothing when one of them lies past the end.</summary>
    public static void Swap<T>(this T[]? array, int a, int b)
    {
        if (array is not null && Math.Max(a, b) < array.Length) (array[a], array[b]) = (array[b], array[a]);
    }
}

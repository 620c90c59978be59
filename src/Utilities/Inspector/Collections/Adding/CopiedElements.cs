using System.Collections;
using System.Reflection;

namespace Tarnwick.Inspect;

/// <summary>Elements selected in a list, to be pasted into this or another one. They stay in their list until they are moved.</summary>
internal sealed class CopiedElements(string listName, IList source, IEnumerable<int> positions, bool isCut)
{
    private List<(int Position, object? Element)> _selected = [.. positions.Select(position => (position, source[position]))];

    public string ListName => listName;

    public IList Source => source;

    public bool IsCut => isCut;

    /// <summary>Adds the engine objects themselves.</summary>
    public void PasteReferences<T>(List<T> target, bool allowsDuplicates)
    {
        foreach (var position in FindPositions()) target.TryAdd(source[position], onlyIfNew: !allowsDuplicates);
    }

    /// <summary>Adds copies, except of elements that the list has already.</summary>
    public void PasteCopies<T>(List<T> target)
    {
        Exception? failure = null;
        foreach (var position in FindPositions())
        {
            if (source[position] is not { } element || element.IsMissing()) continue;

            try
            {
                target.TryAdd(Copy(element, typeof(T)));
            }
            catch (Exception exception)
            {
                failure ??= exception;
            }
        }

        if (failure is not null) Log.Error($"Some elements cannot be copied: {failure}");
    }

    /// <summary>Moves the elements, the last one first.</summary>
    /// <returns>Whether the list has taken all of them. The others remain copied.</returns>
    public bool MoveTo<T>(List<T> target, bool allowsDuplicates)
    {
        var refused = new List<(int Position, object? Element)>();
        var positions = FindPositions();
        for (var i = positions.Count - 1; i >= 0; i--)
        {
            var element = source[positions[i]];
            if (target.CanAdd(element, out var converted, onlyIfNew: !allowsDuplicates))
            {
                target.Add(converted);
                source.RemoveAt(positions[i]);
            }
            else
            {
                // Removing other elements can change this position; FindPositions then searches for the element.
                refused.Add((positions[i], element));
            }
        }

        refused.Reverse();
        _selected = refused;
        if (refused.Count > 0) Log.Error("Couldn't add some of the elements");
        return refused.Count == 0;
    }

    private static object? Copy(object element, Type elementType)
    {
        if (PlainValues.IsPlain(element)) return element;

        // An element from another kind of list is read as one of this list.
        var type = element.GetType().IsAssignableTo(elementType) ? element.GetType() : elementType;
        if (element is ICfgCustom custom) return custom.TryDecodeInto<object>(type);

        return PlainJson.FromJson(PlainValues.ToJson(element), type);
    }

    /// <summary>Where the elements are now, ascending. Those that have left the list are passed over.</summary>
    private List<int> FindPositions()
    {
        var positions = new HashSet<int>();
        var moved = new List<object?>();
        foreach (var (position, element) in _selected)
        {
            if (position < source.Count && IsSame(source[position], element)) positions.Add(position);
            else moved.Add(element);
        }

        for (var i = 0; i < source.Count && moved.Count > 0; i++)
        {
            if (positions.Contains(i)) continue;

            var index = moved.FindIndex(element => IsSame(source[i], element));
            if (index < 0) continue;

            moved.RemoveAt(index);
            positions.Add(i);
        }

        return [.. positions.Order()];
    }

    private static bool IsSame(object? one, object? other) => one is string or ValueType ? one.Equals(other) : ReferenceEquals(one, other);
}

/// <summary>Which values can be shared, and what the others are copied by.</summary>
internal static class PlainValues
{
    private const BindingFlags Instance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    public static bool IsPlain(object? value) => value is null or string or ValueType || IsRecord(value.GetType());

    /// <summary>The object's public fields. Throws an exception when its state is elsewhere, so that no empty copy is made.</summary>
    public static string ToJson(object element)
    {
        var json = PlainJson.ToJson(element);
        var type = element.GetType();
        if (json == "{}" && type.GetFields(Instance).Length > 0) throw new InvalidOperationException($"{type.Name} has no public fields.");
        return json;
    }

    // The compiler gives every record this method.
    public static bool IsRecord(Type? type) => type?.GetMethod("<Clone>$", Instance) is not null;
}

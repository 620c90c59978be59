/*
 * Draws dropdowns for plain values: numbers, texts, the keys of texts and the sorting layer.
 * Ranges and powers of two are turned into an array for the overload that takes numbers, which
 * runs a Candidates. Texts are found by index and go to the numbered foldout. The ref value is
 * written only after a choice, so drawing leaves a value that is not offered as it is.
 */
using System.Diagnostics.CodeAnalysis;

namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>Chooses one of the numbers.</summary>
    public static ChangesToken Select(ref int val, int[] arr, bool showIndex = false, bool stripSlashes = false, bool dotsToSlashes = true)
    {
        var choice = new Candidates<int>(showIndex, stripSlashes, dotsToSlashes);
        // Zero is a normal entry here, unlike the default elements that the list overloads skip. A
        // number that is not in the array is shown in brackets.
        for (var i = 0; i < arr.Length; i++) choice.Add(i, arr[i], isCurrent: arr[i] == val);
        if (!choice.Choose(val, out var index)) return ChangesToken.False;

        val = arr[index];
        return ChangesToken.True;
    }

    /// <summary>
    /// Both limits count: 3 to 5 gives 5 - 3 + 1 = 3 numbers. Reversed limits such as 5 to 3 give
    /// -1, which is raised to 0 because Enumerable.Range throws on a negative count.
    /// </summary>
    public static ChangesToken Select(ref int value, int minInclusive, int maxInclusive) =>
        Select(ref value, Enumerable.Range(minInclusive, Math.Max(0, maxInclusive - minInclusive + 1)).ToArray());

    public static ChangesToken Select(this TextLabel text, ref int value, int minInclusive, int maxInclusive)
    {
        text.Write();
        return Select(ref value, minInclusive, maxInclusive);
    }

    /// <summary>Chooses a power of two within the limits.</summary>
    public static ChangesToken SelectPow2(ref int current, int min, int max)
    {
        // The exponents 0 to 30 give 1 up to 1073741824; a shift by 31 would make an int negative.
        // With the limits 3 and 20 the choices are 4, 8 and 16.
        var powers = Enumerable.Range(0, 31).Select(static exponent => 1 << exponent);
        return Select(ref current, powers.Where(power => power >= min && power <= max).ToArray());
    }

    public static ChangesToken SelectPow2(this TextLabel label, ref int current, int min, int max)
    {
        label.ApproxWidth().Write();
        return SelectPow2(ref current, min, max);
    }

    /// <summary>Chooses one of the texts.</summary>
    public static ChangesToken Select([NotNullIfNotNull(nameof(val))] ref string? val, List<string>? lst)
    {
        // Tested before the next condition, because TrueForAll is true for an empty list and would
        // give the wrong note.
        if (lst.IsNullOrEmpty())
        {
            $"{val} selecting from Empty list".DuvoLabel().TryWrite();
            return ChangesToken.False;
        }

        if (lst.TrueForAll(string.IsNullOrEmpty))
        {
            $"Can't select {val}. All values are empty.".DuvoLabel().TryWrite();
            return ChangesToken.False;
        }

        // An empty or unknown text gives -1, so no entry is marked and the foldout shows three
        // dots.
        var index = val.IsNullOrEmpty() ? -1 : lst.IndexOf(val);
        if (!Select(ref index, lst)) return ChangesToken.False;

        val = lst[index];
        return ChangesToken.True;
    }

    /// <summary>
    /// A set has no positions, so it is copied to a list. A null set stays null and ends in the
    /// note about an empty list.
    /// </summary>
    public static ChangesToken Select([NotNullIfNotNull(nameof(value))] ref string? value, HashSet<string>? lst) =>
        Select(ref value, lst?.ToList());

    public static ChangesToken Select(this TextLabel text, [NotNullIfNotNull(nameof(value))] ref string? value, HashSet<string>? hashSet)
    {
        text.Write();
        return Select(ref value, hashSet);
    }

    /// <summary>Chooses a position among the texts.</summary>
    public static ChangesToken Select(this TextLabel text, ref int value, string[] array)
    {
        text.Write();
        return Select(ref value, array);
    }

    /// <summary>Chooses the key of a text.</summary>
    public static ChangesToken Select(ref int current, Dictionary<int, string> from)
    {
        // Keys and values of an unchanged dictionary have the same order, so a position among the
        // texts also finds the key. With the keys 10 and 20, choosing the second text gives index
        // 1 and sets current to 20.
        var keys = from.Keys.ToList();
        var index = keys.Contains(current) ? keys.IndexOf(current) : current;
        if (!Select(ref index, from.Values.ToArray())) return ChangesToken.False;

        current = keys[index];
        return ChangesToken.True;
    }

    /// <summary>Chooses the layer that things are sorted by. There is one.</summary>
    public static ChangesToken Select(ref SortingLayer sortingLayer)
    {
        // The position is ignored, as there is a single candidate. While it is current it cannot
        // be chosen again, so a change is reported only when another layer, shown in brackets, is
        // replaced.
        var choice = new Candidates<SortingLayer>();
        choice.Add(0, $"{SortingLayer.Default.Name} [{SortingLayer.Default.Value}]", isCurrent: sortingLayer.Id == SortingLayer.Default.Id);
        if (!choice.Choose(sortingLayer, out _)) return ChangesToken.False;

        sortingLayer = SortingLayer.Default;
        return ChangesToken.True;
    }

    /// <inheritdoc cref="Select(ref int, string[], int)"/>
    public static ChangesToken Select(ref int current, Dictionary<int, string> from, int width) => Select(ref current, from);

    /// <inheritdoc cref="Select(ref SortingLayer)"/>
    public readonly record struct SortingLayer(int Id, string Name, int Value)
    {
        public static SortingLayer Default => new(0, "Default", 0);
    }
}

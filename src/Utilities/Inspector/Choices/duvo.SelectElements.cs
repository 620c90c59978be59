/*
 * Draws dropdowns for the elements of lists, arrays and dictionaries. The list and array overloads
 * fill a Candidates with texts and source positions, then let it run the dropdown and turn the
 * chosen entry back into a position. That translation lets null or filtered elements be left out
 * without shifting the result. Choosing a dictionary's key works with parallel lists of keys and
 * names instead. The overloads that take a TextLabel write it first and then forward.
 */
using System.Diagnostics.CodeAnalysis;

namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>Chooses an element of a list. A value that is not in the list can be inserted into it.</summary>
    public static ChangesToken Select<T>([NotNullIfNotNull(nameof(val))] ref T? val, List<T>? lst, bool showIndex = false,
        bool stripSlashes = false, bool allowInsert = true, bool dotsToSlashes = false)
    {
        // Started before the controls and returned whichever branch runs, since both a choice and
        // an insertion change something.
        var changes = ChangeTrackStart();
        // A null list counts as empty, so there are no candidates, but a current value is still
        // shown in brackets.
        lst ??= [];
        var choice = new Candidates<T>(showIndex, stripSlashes, dotsToSlashes);
        for (var i = 0; i < lst.Count; i++)
        {
            // With duplicates the last equal element becomes the current entry: for A, B, A and
            // the value A, Current ends at 2.
            if (!lst[i].IsDefaultOrNull()) choice.Add(i, lst[i], isCurrent: lst[i]!.Equals(val));
        }

        // A value without an entry is foreign to the list, and only such a value gets the insert
        // button below.
        var isKnown = choice.Current != -1;
        if (choice.Choose(val, out var index)) val = lst[index];
        else if (!isKnown && allowInsert && !val.IsDefaultOrNull() && Icon.Insert.Click("Insert into list")) lst.Add(val);
        return changes;
    }

    public static ChangesToken Select<T>(this TextLabel text, [NotNullIfNotNull(nameof(value))] ref T? value, List<T>? list,
        bool showIndex = false, bool stripSlashes = false, bool allowInsert = true)
    {
        text.Write();
        return Select(ref value, list, showIndex, stripSlashes, allowInsert);
    }

    /// <param name="lambda">Returns whether the user can choose an element.</param>
    public static ChangesToken Select<T>([NotNullIfNotNull(nameof(val))] ref T? val, List<T>? lst, Func<T, bool> lambda,
        bool showIndex = false, bool stripSlashes = false, bool dotsToSlashes = true)
    {
        var changes = ChangeTrackStart();
        var choice = new Candidates<T>(showIndex, stripSlashes, dotsToSlashes);
        // With a null list the comparison is false, so the loop does not run. No candidate can
        // then be chosen, which is why the list can be indexed below without a null test.
        for (var i = 0; i < lst?.Count; i++)
        {
            // Only elements that pass the filter become entries. Here the first equal one stays
            // current: for A, B, A and the value A, Current is 0.
            if (!lst[i].IsDefaultOrNull() && lambda(lst[i])) choice.Add(i, lst[i], isCurrent: choice.Current == -1 && lst[i]!.Equals(val));
        }

        if (choice.Choose(val, out var index)) val = lst![index];
        return changes;
    }

    public static ChangesToken Select<T>(this TextLabel text, [NotNullIfNotNull(nameof(val))] ref T? val, List<T>? list,
        Func<T, bool> lambda, bool showIndex = false)
    {
        text.Write();
        return Select(ref val, list, lambda, showIndex);
    }

    /// <summary>Chooses the position of an element that the filter lets through.</summary>
    public static ChangesToken Select<T>(ref int val, List<T>? lst, Func<T, bool> lambda, bool showIndex = false, bool stripSlashes = false,
        bool dotsToSlashes = true)
    {
        // The value here is a position, so it is compared with i and not with the element. If the
        // filter rejects the element at position 5 while val is 5, no entry is current and the
        // dropdown shows [5].
        var choice = new Candidates<T>(showIndex, stripSlashes, dotsToSlashes);
        for (var i = 0; i < lst?.Count; i++)
        {
            if (!lst[i].IsDefaultOrNull() && lambda(lst[i])) choice.Add(i, lst[i], isCurrent: i == val);
        }

        return choice.ChoosePosition(ref val);
    }

    public static ChangesToken Select<T>(this TextLabel label, ref int val, List<T>? list, Func<T, bool> lambda, bool showIndex = false)
    {
        label.Write();
        return Select(ref val, list, lambda, showIndex);
    }

    /// <summary>Chooses a position in a list.</summary>
    public static ChangesToken Select_Index<T>(ref int ind, List<T> lst, bool showIndex = false, bool stripSlashes = false,
        bool dotsToSlashes = true)
    {
        var choice = new Candidates<T>(showIndex, stripSlashes, dotsToSlashes);
        for (var i = 0; i < lst.Count; i++)
        {
            // Missing or destroyed objects get no entry, yet the others keep their own list
            // positions, so ind stays valid for lst.
            if (!lst[i].IsNullOrDestroyed_Obj()) choice.Add(i, lst[i], isCurrent: i == ind);
        }

        return choice.ChoosePosition(ref ind);
    }

    /// <inheritdoc cref="Select(ref int, string[], int)"/>
    public static ChangesToken Select_Index<T>(ref int ind, List<T> lst, int width) => Select_Index(ref ind, lst);

    public static ChangesToken Select_Index<T>(this TextLabel text, ref int ind, List<T> lst, bool showIndex = false)
    {
        text.Write();
        return Select_Index(ref ind, lst, showIndex);
    }

    /// <summary>Chooses a position in an array. One outside it is corrected at once.</summary>
    public static ChangesToken Select_Index<T>(ref int ind, T[] arr, bool showIndex = false, bool stripSlashes = false,
        bool dotsToSlashes = true)
    {
        // The clamp writes to ind before anything is drawn. The returned token tells only of a
        // choice by the user.
        arr.ClampIndexToCount(ref ind);
        var choice = new Candidates<T>(showIndex, stripSlashes, dotsToSlashes);
        // No element is skipped here, null ones included, so entry i stands for position i.
        for (var i = 0; i < arr.Length; i++) choice.Add(i, arr[i], isCurrent: i == ind);
        return choice.ChoosePosition(ref ind);
    }

    public static ChangesToken Select_Index<T>(this TextLabel text, ref int ind, T[] lst, bool showIndex = false)
    {
        text.Write();
        return Select_Index(ref ind, lst, showIndex);
    }

    /// <summary>Chooses a dictionary's key by the names of its values.</summary>
    public static ChangesToken Select<TKey, TValue>(ref TKey key, Dictionary<TKey, TValue>? from) where TKey : notnull
    {
        CheckLine();
        if (from is null)
        {
            $"Dictionary of {typeof(TValue).ToDuvoStringType()} for {typeof(TKey).ToDuvoStringType()} is null ".DuvoLabel().Write();
            return ChangesToken.False;
        }

        // Keys and names are read from the same unchanged dictionary and so have the same order:
        // the name at index i belongs to keys[i].
        var keys = from.Keys.ToList();
        var names = from.Select(static pair => CreateEntry(pair.Key.ToString() ?? "", pair.Value.GetNameForInspector())).ToArray();
        // A key that is not in the dictionary gives -1, for which the foldout shows a placeholder
        // text. The key is written only after a choice.
        var index = keys.IndexOf(key);
        if (!Select(ref index, names)) return ChangesToken.False;

        key = keys[index];
        return ChangesToken.True;
    }

    public static ChangesToken Select<TKey, TValue>(this TextLabel text, ref TKey key, Dictionary<TKey, TValue>? from) where TKey : notnull
    {
        text.Write();
        return Select(ref key, from);
    }

    /// <summary>Chooses one of a dictionary's values. A foreign one cannot be inserted, since it has no key.</summary>
    public static ChangesToken Select<TKey, TValue>([NotNullIfNotNull(nameof(val))] ref TValue? val, Dictionary<TKey, TValue> dic,
        bool showIndex = false, bool stripSlashes = false) where TKey : notnull =>
        Select(ref val, dic.Values.ToList(), showIndex, stripSlashes, allowInsert: false);

    // The key is left out where the value's name already tells it.
    private static string CreateEntry(string key, string valueName) =>
        valueName.Contains(key, StringComparison.CurrentCultureIgnoreCase) ? valueName : $"{key}: {valueName}";

    /// <summary>The entries of a dropdown: their texts and the positions that they stand for.</summary>
    private sealed class Candidates<T>(bool showIndex = false, bool stripSlashes = false, bool dotsToSlashes = true)
    {
        /// <summary>
        /// Runs parallel to _positions: the entry at index i has its text here and its source
        /// position there. Add must extend both together.
        /// </summary>
        private readonly List<string> _names = [];
        private readonly List<int> _positions = [];

        /// <summary>The entry of the current value, or -1.</summary>
        public int Current { get; private set; } = -1;

        /// <summary>
        /// Builds the text from the candidate and passes it on. The overload below serves callers
        /// that have their own text or number.
        /// </summary>
        public void Add(int position, T candidate, bool isCurrent) =>
            Add(position, CompileSelectionName(position, candidate, showIndex, stripSlashes, dotsToSlashes), isCurrent);

        public void Add(int position, string name, bool isCurrent)
        {
            // Current is an entry index, not a source position, and is taken before the text is
            // added. For the list null, A, B with B current, Current is 1 while the position is 2.
            if (isCurrent) Current = _names.Count;
            _names.Add(name);
            _positions.Add(position);
        }

        /// <param name="val">Shown in brackets when no entry stands for it.</param>
        /// <param name="position">The position of the chosen candidate.</param>
        public ChangesToken Choose<TPresent>(TPresent val, out int position)
        {
            CheckLine();
            // A copy, so that Current keeps its value when the dropdown changes the index.
            var index = Current;
            // For a value without an entry this may append its bracketed text to _names, which
            // then has one entry more than _positions. Choosing that entry gives no token, so the
            // index below stays in range. Since the text remains, use an instance for one dropdown
            // only. With the list null, A, B and the value C, the texts are A, B, [C]; choosing B
            // gives index 1 and position 2.
            var token = selectFinal_Internal(val, ref index, _names);
            position = token ? _positions[index] : -1;
            return token;
        }

        /// <summary>
        /// Writes the position only after a choice, so one that has no entry survives being drawn.
        /// </summary>
        public ChangesToken ChoosePosition(ref int position)
        {
            if (!Choose(position, out var chosen)) return ChangesToken.False;

            position = chosen;
            return ChangesToken.True;
        }
    }
}

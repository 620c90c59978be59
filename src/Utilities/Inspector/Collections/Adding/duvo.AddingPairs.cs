/*
 * Draws the line with which a user adds an entry to a dictionary, under a text key or a whole
 * number. Both overloads keep the typed key in NewKeys between passes and offer the add button
 * only while that key is free, so Add cannot throw on a duplicate. NewValue supplies the entry's
 * value.
 */
namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>A line that adds an entry under a key that the user types.</summary>
    /// <param name="defaultElementName">The first key that is proposed.</param>
    public static ChangesToken AddDictionaryPairOptions<T>(this Dictionary<string, T>? dic, string defaultElementName)
    {
        var changes = ChangeTrackStart();
        if (dic is null)
        {
            WriteNullDictionary<T>();
            return changes;
        }

        var keys = World.Local<NewKeys>().Texts;
        var shown = keys.GetValueOrDefault(typeof(T), defaultElementName);
        var key = shown;
        // Typing a key leaves the dictionary as it is, so it must not count as a change.
        using (IgnoreChangesWithin()) "Key".DuvoLabel(60).Edit(ref key);

        // With the default name "Item" and three entries this proposes "Item 3"; the button is
        // hidden while the field already shows that.
        var proposal = $"{(defaultElementName == "" ? NEW_ELEMENT : defaultElementName)} {dic.Count}";
        if (key != proposal && Icon.Refresh.Click()) key = proposal;
        if (dic.ContainsKey(key))
        {
            Nl();
            WriteTakenKey(key);
        }
        else if (Icon.Add.Click("Add new Value"))
        {
            var value = NewValue<T>();
            if (value is IGotName named)
            {
                named.NameForInspector = key;
                // If T is a struct, the name was set on a boxed copy, which has to be written
                // back.
                value = (T)named;
            }

            dic.Add(key, value!);
            key = $"{defaultElementName} {dic.Count}";
        }

        Nl();
        // Stored per value type, so dictionaries with the same T share the text. An unedited key
        // isn't stored and keeps following defaultElementName.
        if (key != shown) keys[typeof(T)] = key;
        return changes;
    }

    /// <summary>A line that adds an entry under a whole number that the user types.</summary>
    public static ChangesToken AddDictionaryPairOptions<T>(this Dictionary<int, T>? dic)
    {
        var changes = ChangeTrackStart();
        if (dic is null)
        {
            WriteNullDictionary<T>();
            return changes;
        }

        var keys = World.Local<NewKeys>();
        "Key".DuvoLabel(60).Edit(ref keys.Number);
        if (dic.ContainsKey(keys.Number))
        {
            if (Icon.Refresh.Click("Find Free index")) keys.FindFree(dic);
            WriteTakenKey(keys.Number);
        }
        else if (Icon.Add.Click("Add new Value"))
        {
            dic.Add(keys.Number, NewValue<T>()!);
            keys.FindFree(dic);
        }

        Nl();
        return changes;
    }

    private static void WriteTakenKey(object? key) => $"Key {key} already exists".DuvoLabel().WriteWarning();

    /// <summary>
    /// Types that cannot be created here yield the default, so a reference type is added as null.
    /// </summary>
    private static T? NewValue<T>() => ElementType<T>.IsNew ? Activator.CreateInstance<T>() : default;

    /// <summary>The keys that the user has typed for new entries, of whichever dictionary.</summary>
    private sealed class NewKeys
    {
        public int Number;

        public Dictionary<Type, string> Texts { get; } = [];

        /// <summary>
        /// Counts up from the current number: with 3 and 4 taken, 3 becomes 5, while a free number
        /// stays.
        /// </summary>
        public void FindFree<T>(Dictionary<int, T> dic)
        {
            while (dic.ContainsKey(Number)) Number++;
        }
    }
}

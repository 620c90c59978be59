/*
 * Draws dictionaries in two ways. EditDictionary shows rows whose values are entered on a page of
 * their own, and EditDictionaryFields edits each value in its row with a function from the caller.
 * The public overloads choose the caption, the index and the options, and hold the header's scope
 * while the body is drawn. An entered value is known by its position in the order of enumeration,
 * not by its key, so the position is checked against the count before use.
 */
namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>A dictionary. Entries can be deleted and entered; text keys can also be changed and added.</summary>
    public static ChangesToken Edit_Dictionary<K, V>(this CollectionInspectorMeta listMeta, Dictionary<K, V>? dic) where K : notnull
    {
        // Header and body share the index. The header may set it to -1, so it has to be drawn
        // first for the rows to return in the same pass.
        using var header = StartDictionary(listMeta.Label.DuvoLabel(), ref listMeta.Entered, dic, listMeta.searchData);
        return EditDictionary(dic, ref listMeta.Entered, listMeta: listMeta);
    }

    /// <inheritdoc cref="Edit_Dictionary{K, V}(CollectionInspectorMeta, Dictionary{K, V})"/>
    public static ChangesToken Edit_Dictionary<K, V>(this TextLabel label, Dictionary<K, V>? dic, bool showKey = true) where K : notnull
    {
        // Starts at -1 in every call, so an entered value is kept only by the overloads that take
        // the index by reference or a meta.
        var inspected = -1;
        return label.Edit_Dictionary(dic, ref inspected, showKey);
    }

    /// <inheritdoc cref="Edit_Dictionary{K, V}(CollectionInspectorMeta, Dictionary{K, V})"/>
    public static ChangesToken Edit_Dictionary<K, V>(this TextLabel label, Dictionary<K, V>? dic, ref int inspected, bool showKey = true)
        where K : notnull
    {
        using var header = StartDictionary(label, ref inspected, dic);
        return EditDictionary(dic, ref inspected, showKey);
    }

    /// <summary>A dictionary under the name of its type.</summary>
    public static ChangesToken Edit_Dictionary<K, V>(Dictionary<K, V>? dic, bool showKey = true) where K : notnull =>
        TypeNameOf(dic).DuvoLabel().Edit_Dictionary(dic, showKey);

    /// <inheritdoc cref="Edit_Dictionary{K, V}(Dictionary{K, V}, bool)"/>
    public static ChangesToken Edit_Dictionary<K, V>(Dictionary<K, V>? dic, ref int inspected, bool showKey = true) where K : notnull =>
        TypeNameOf(dic).SimplifyTypeName().AddSpacesInsteadOfCapitals().DuvoLabel().Edit_Dictionary(dic, ref inspected, showKey);

    /// <summary>A dictionary whose values are fields.</summary>
    /// <param name="lambda">Edits one value and returns it.</param>
    public static ChangesToken Edit_Dictionary<K, V>(this CollectionInspectorMeta listMeta, Dictionary<K, V>? dic, Func<V, V> lambda)
        where K : notnull
    {
        using var header = StartDictionary(listMeta.Label.DuvoLabel(), ref listMeta.Entered, dic, listMeta.searchData);
        return EditDictionaryFields(dic, lambda, listMeta: listMeta);
    }

    /// <inheritdoc cref="Edit_Dictionary{K, V}(CollectionInspectorMeta, Dictionary{K, V}, Func{V, V})"/>
    public static ChangesToken Edit_Dictionary<K, V>(this TextLabel label, Dictionary<K, V>? dic, Func<V, V> lambda, bool showKey = false)
        where K : notnull
    {
        // Serves the header only. Without a meta the rows of fields have no button to enter a
        // value.
        var inspected = -1;
        using var header = StartDictionary(label, ref inspected, dic);
        return EditDictionaryFields(dic, lambda, showKey);
    }

    /// <inheritdoc cref="Edit_Dictionary{K, V}(CollectionInspectorMeta, Dictionary{K, V}, Func{V, V})"/>
    public static ChangesToken Edit_Dictionary(this CollectionInspectorMeta listMeta, Dictionary<string, string>? dic) =>
        listMeta.Edit_Dictionary(dic, lambda_string);

    /// <inheritdoc cref="Edit_Dictionary{K, V}(CollectionInspectorMeta, Dictionary{K, V}, Func{V, V})"/>
    public static ChangesToken Edit_Dictionary(this TextLabel label, Dictionary<string, string>? dic) =>
        label.Edit_Dictionary(dic, lambda_string, showKey: true);

    /// <inheritdoc cref="Edit_Dictionary{K, V}(CollectionInspectorMeta, Dictionary{K, V}, Func{V, V})"/>
    /// <param name="roles">The labels of the fields.</param>
    public static ChangesToken Edit_Dictionary(this TextLabel label, Dictionary<int, string>? dic, List<string> roles)
    {
        // The function for the fields gets nothing but the text, so the roles reach it through
        // this property. It picks one by the inspector's current index, not by the dictionary's
        // key.
        ElementRoles = roles;
        try
        {
            return label.Edit_Dictionary(dic, lambda_string_role);
        }
        finally
        {
            // Cleared even after an exception, or the roles would label the fields of the next
            // dictionary that uses this function.
            ElementRoles = null;
        }
    }

    /// <summary>
    /// The declared type stands in for a null dictionary, so that it has a caption too.
    /// </summary>
    private static string TypeNameOf<K, V>(Dictionary<K, V>? dic) where K : notnull =>
        (dic?.GetType() ?? typeof(Dictionary<K, V>)).ToString();

    private static void WriteNullDictionary<V>() => $"NULL {typeof(V).ToDuvoStringType()} Dictionary".DuvoLabel().Write();

    private static ChangesToken EditDictionary<K, V>(Dictionary<K, V>? dic, ref int inspected, bool showKey = true,
        CollectionInspectorMeta? listMeta = null) where K : notnull
    {
        var changes = ChangeTrackStart();
        Nl();
        if (dic is null)
        {
            WriteNullDictionary<V>();
            return ChangesToken.False;
        }

        // Entries may have gone since the value was entered. With three entries, 7 becomes 2; with
        // none, both limits are -1 and the rows are shown.
        inspected = Math.Clamp(inspected, -1, dic.Count - 1);
        if (inspected == -1)
        {
            new DictionaryRows<K, V>(dic, showKey, listMeta).Draw(ref inspected);
            // Has to come before WriteFor, so that what was kept for this dictionary is dropped
            // once it has changed in this pass.
            if (changes) World.Local<RefusedKey>().Forget(dic);
            World.Local<RefusedKey>().WriteFor(dic);
        }
        else
        {
            ExitOrDrawElement(dic, ref inspected);
        }

        Nl();
        return changes;
    }

    private static ChangesToken EditDictionaryFields<K, V>(Dictionary<K, V>? dic, Func<V, V> edit, bool showKey = true,
        CollectionInspectorMeta? listMeta = null) where K : notnull
    {
        if (dic is null)
        {
            WriteNullDictionary<V>();
            return ChangesToken.False;
        }

        Nl();
        var changes = ChangeTrackStart();
        // While a value is entered the rows are left out, even in the pass in which the exit
        // button is clicked.
        if (listMeta is { IsAnyEntered: true })
        {
            InspectEnteredValue(dic, listMeta);
            return changes;
        }

        // The meta's setting wins whenever there is a meta. The parameter counts only without one.
        showKey = listMeta?[CollectionInspectParams.showDictionaryKey] ?? showKey;
        var section = CreateSection(dic, listMeta);
        foreach (var (key, value) in section.Rows())
        {
            if (listMeta?[CollectionInspectParams.allowDeleting] == true && Icon.Delete.Click(null, 25).UnfocusOnChange())
            {
                dic.Remove(key);
                // The rows are read from the dictionary itself, so the loop ends once an entry is
                // removed. The rows after it are missing until the next pass.
                break;
            }

            if (showKey) WriteKey(key);
            if (IsEdited(value, edit, out var edited))
            {
                dic[key] = edited;
                // Ends the loop for the same reason as deleting does, so one pass stores at most
                // one value.
                break;
            }

            // Stores the position, which InspectEnteredValue looks up again in every pass. If
            // entries are removed or added meanwhile, the same position can mean another entry.
            if (listMeta is not null && Icon.Enter.Click($"Enter {edited}")) listMeta.InspectedElement = section.Index;
            Nl();
        }

        return changes;
    }

    private static void InspectEnteredValue<K, V>(Dictionary<K, V> dic, CollectionInspectorMeta listMeta) where K : notnull
    {
        if (Icon.Exit.Click($"Exit {listMeta.Label}")) listMeta.IsAnyEntered = false;
        // The position may come from a time when the dictionary was longer. Then only the exit
        // button is drawn.
        if (listMeta.Entered < 0 || listMeta.Entered >= dic.Count) return;

        var (key, value) = dic.GetElementAt(listMeta.Entered);
        if (IsReplacedByPage(value, out var edited)) dic[key] = edited;
    }

    /// <summary>
    /// A pair is wrapped in an inspector of its own. The number for a row is taken from the key
    /// alone, so it stays the same when the value is replaced.
    /// </summary>
    private static CollectionSection<KeyValuePair<K, V>> CreateSection<K, V>(Dictionary<K, V> dic, CollectionInspectorMeta? meta)
        where K : notnull =>
        new(dic, meta, static pair => new KeyValuePairInspector<K, V>(pair), static pair => pair.Key.GetHashCode());

    private static void WriteKey(object key) => key.GetNameForInspector().DuvoLabel().Write_ForCopy();
}

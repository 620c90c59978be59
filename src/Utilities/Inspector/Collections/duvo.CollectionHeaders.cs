/*
 * Draws the line above a collection: a search button or the way back from an entered element, then
 * the caption. The StartCollection and StartDictionary methods open a scope, draw the line in it
 * and return the scope, which the caller holds while it draws the body. DrawHeader sets the index
 * to -1 to go back to the rows, so the body has to be drawn afterwards.
 */
namespace Tarnwick.Inspect;

public static partial class duvo
{
    private const int MostWithoutCount = 5;
    private const int RoomForRowButtons = 62;

    /// <summary>Starts a collection with its name, its search, and the way back from an entered element.</summary>
    private static CollectionInspector.HeaderScope StartCollection<T>(CollectionInspectorMeta? meta, IReadOnlyCollection<T>? list)
    {
        // Opened before the null check, so that the caller gets a scope to dispose in either case.
        var header = collectionInspector.StartHeader(meta?.Label.DuvoLabel() ?? default);
        if (meta is null)
        {
            "The meta of this collection is null. Make it where it is declared.".DuvoLabel().WriteWarning();
            return header;
        }

        // Has to come before the search button is drawn. The button compares collections by
        // reference and would take the search for closed if the page has made a new list.
        meta.searchData.Follow(list);
        var caption = meta.Label.DuvoLabel().AddEntered(list, meta.Entered, NameOf);
        var search = meta[CollectionInspectParams.showSearchButton] ? meta.searchData : null;
        // DrawHeader works on a copy, so InspectedElement is assigned only if the header has
        // changed the index, not in every pass.
        var entered = meta.Entered;
        DrawHeader(caption, ref entered, list, search, $" {caption}");
        if (entered != meta.Entered) meta.InspectedElement = entered;
        return header;
    }

    private static CollectionInspector.HeaderScope StartCollection<T>(TextLabel label, ref int inspected, IReadOnlyCollection<T>? list)
    {
        var header = collectionInspector.StartHeader(label);
        var caption = label.AddEntered(list, inspected, NameOf);
        DrawHeader(caption, ref inspected, list, defaultSearchData);
        return header;
    }

    private static CollectionInspector.HeaderScope StartCollection<T>(TextLabel label, IReadOnlyCollection<T>? list)
    {
        var inspected = -1;
        return StartCollection(label, ref inspected, list);
    }

    private static CollectionInspector.HeaderScope StartDictionary<K, V>(TextLabel label, ref int inspected, Dictionary<K, V>? dic,
        SearchData? search = null) where K : notnull
    {
        var header = collectionInspector.StartHeader(label);
        // Only a search passed in follows the dictionary. The default one serves other collections
        // too, and following would take an open search away from them.
        search?.Follow(dic);
        DrawHeader(label.AddEntered(dic, inspected, NameOfPair), ref inspected, dic, search ?? defaultSearchData);
        return header;
    }

    private static bool IsSearched(object collection, CollectionInspectorMeta? meta) =>
        (meta?.searchData ?? defaultSearchData).FilteredList == collection;

    // Leaves out a key that the value's name contains, and the other way round.
    private static string NameOfPair<K, V>(KeyValuePair<K, V> pair)
    {
        // Key "Tree" and value "Oak Tree" give "Oak Tree", while key "3" and value "Oak" give
        // "3:Oak". The comparison is case-sensitive.
        var key = pair.Key.GetNameForInspector();
        var value = pair.Value.GetNameForInspector();
        return value.Contains(key) ? value : key.Contains(value) ? key : $"{key}:{value}";
    }

    private static TextLabel AddEntered<T>(this TextLabel label, IReadOnlyCollection<T>? collection, int inspected, Func<T, string> getName)
    {
        if (collection is null) return label;
        // An index outside the collection falls through to the plain caption, which tells the
        // count from six elements on.
        if (inspected >= 0 && inspected < collection.Count) return $"{label}->{getName(collection.GetElementAt(inspected))}".DuvoLabel();

        return collection.Count > MostWithoutCount ? label.AddCount(collection) : label;
    }

    /// <param name="search">Null if the collection cannot be searched.</param>
    /// <param name="left">What the way back leads away from, for its tooltip.</param>
    private static void DrawHeader<T>(TextLabel caption, ref int inspected, IReadOnlyCollection<T>? collection, SearchData? search,
        string left = "")
    {
        if (inspected < 0)
        {
            inspected = -1;
            search?.DrawButton(collection, collectionInspector.Label);
        }
        else if (collection is not null)
        {
            // IsLeft reads this and then draws no second way back on the element's page.
            collectionInspector.IsWayBackDrawn = true;
            if (Icon.List.ClickUnFocus($"{Msg.ReturnToCollection.GetText()}{left} [{collection.Count}]")) inspected = -1;
        }

        caption = caption with { Width = RemainingLength(RoomForRowButtons), Style = Styles.ListLabel };
        // A click on the caption also leads back to the rows. It changes nothing if they are shown
        // already.
        if (caption.ClickLabel()) inspected = -1;
    }
}

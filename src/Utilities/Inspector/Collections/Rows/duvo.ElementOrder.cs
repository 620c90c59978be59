namespace Tarnwick.Inspect;

public static partial class duvo
{
    private const int OrganiseButtonSize = 28;

    /// <summary>What the user did to an element of a collection that is being organised.</summary>
    private enum Removal { None, Remove, MakeNull }

    /// <summary>Replaces an array's rows by ones with which its elements can be moved, removed and given another class.</summary>
    private static void OrganiseArray<T>(ref T[] array, CollectionInspectorMeta? listMeta)
    {
        var state = collectionInspector;
        if (state.OrganisedArray == array)
        {
            if (Icon.Done.ClickUnFocus(Msg.FinishMovingCollectionElements, OrganiseButtonSize).Nl()) state.OrganisedArray = null;
        }
        else if (!IsSearched(array, listMeta) && listMeta?[CollectionInspectParams.showEditListButton] != false)
        {
            if (Icon.Edit.ClickUnFocus(Msg.MoveCollectionElements, OrganiseButtonSize)) state.OrganisedArray = array;
        }

        if (state.OrganisedArray != array) return;

        var classes = typeof(T).TryGetDerivedClasses();
        for (var i = 0; i < array.Length; i++)
        {
            var element = array[i];
            using var subject = StartSubject(IdOf(element));
            if (ClickMove(i, array.Length, listMeta) is var offset and not 0) array.Swap(i, i + offset);
            switch (ClickRemove(element, listMeta))
            {
                case Removal.Remove: ReplaceArray(ref array, [.. array.AsSpan(0, i), .. array.AsSpan(i-- + 1)]); break;
                case Removal.MakeNull: array[i] = default!; break;
                default:
                    if (SelectClass(ref element, classes)) array[i] = element;
                    break;
            }

            WriteElement(element);
            Nl();
        }
    }

    /// <summary>An array that is being organised remains so.</summary>
    private static void ReplaceArray<T>(ref T[] array, T[] replacement)
    {
        if (collectionInspector.OrganisedArray == array) collectionInspector.OrganisedArray = replacement;
        array = replacement;
    }

    /// <summary>Arrows that move an element by one place.</summary>
    /// <returns>-1, 0 or 1.</returns>
    private static int ClickMove(int index, int count, CollectionInspectorMeta? listMeta)
    {
        if (listMeta?[CollectionInspectParams.allowReordering] == false) return 0;

        var offset = 0;
        if (index < 1) Icon.UpLast.Draw("Last", defaultButtonSize);
        else if (Icon.Up.ClickUnFocus("Move up")) offset = -1;

        if (index >= count - 1) Icon.DownLast.Draw(defaultButtonSize);
        else if (Icon.Down.ClickUnFocus("Move down")) offset = 1;
        return offset;
    }

    // The first click only empties the place of an engine object, so that a single wrong click does not shorten the list.
    private static Removal ClickRemove<T>(T element, CollectionInspectorMeta? listMeta)
    {
        if (listMeta?[CollectionInspectParams.allowDeleting] == false) return Removal.None;
        if (element.IsNullOrDestroyed_Obj() || !typeof(T).IsPlexoObject())
            return Icon.Close.ClickUnFocus(Msg.RemoveFromCollection) ? Removal.Remove : Removal.None;

        return Icon.Delete.ClickUnFocus(Msg.MakeElementNull) ? Removal.MakeNull : Removal.None;
    }

    /// <summary>Replaces the element by one of another class, which takes over its tagged text.</summary>
    private static bool SelectClass<T>(ref T element, List<Type>? classes)
    {
        if (classes is null || element.IsNullOrDestroyed_Obj()) return false;

        var type = element.GetType();
        if (!Select(ref type, classes, element.GetNameForInspector())) return false;

        element = (element as ICfg).TryDecodeInto<T>(type!);
        return true;
    }

    private static void WriteElement<T>(T element) =>
        (element.IsNullOrDestroyed_Obj()
            ? $"{Icon.Empty.GetTranslations()} {typeof(T).ToDuvoStringType()}"
            : element.GetNameForInspector()).DuvoLabel().Write();
}

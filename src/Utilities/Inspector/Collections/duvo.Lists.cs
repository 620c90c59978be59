namespace Tarnwick.Inspect;

// In all editors of collections, inspected is the position of the element whose page is open, or -1; editors without it show rows only.
// The output added is the element that the user has just added, so that the page can fill it in.
// They also report a change when the user enters or leaves an element, which is when a meta stores its position.
public static partial class duvo
{
    /// <summary>A list with rows that can be entered, searched, added to and organised.</summary>
    public static ChangesToken Edit_List<T>(this CollectionInspectorMeta? listMeta, List<T>? list) => listMeta.Edit_List(list, out _);

    /// <inheritdoc cref="Edit_List{T}(CollectionInspectorMeta, List{T})"/>
    public static ChangesToken Edit_List<T>(this CollectionInspectorMeta? listMeta, List<T>? list, out T? added)
    {
        added = default;
        var changes = ChangeTrackStart();
        using var header = StartCollection(listMeta, list);
        if (listMeta is null) "List MEta is Null".DuvoLabel().WriteWarning();
        else Edit_List(list, ref listMeta.Entered, out added, listMeta);
        return changes;
    }

    /// <inheritdoc cref="Edit_List{T}(CollectionInspectorMeta, List{T})"/>
    public static ChangesToken Edit_List<T>(this TextLabel label, List<T>? list) => label.Edit_List(list, out _);

    /// <inheritdoc cref="Edit_List{T}(CollectionInspectorMeta, List{T})"/>
    public static ChangesToken Edit_List<T>(this TextLabel label, List<T>? list, out T? added)
    {
        var inspected = -1;
        return label.Edit_List(list, ref inspected, out added);
    }

    /// <inheritdoc cref="Edit_List{T}(CollectionInspectorMeta, List{T})"/>
    public static ChangesToken Edit_List<T>(this TextLabel label, List<T>? list, ref int inspected) =>
        label.Edit_List(list, ref inspected, out _);

    /// <inheritdoc cref="Edit_List{T}(CollectionInspectorMeta, List{T})"/>
    public static ChangesToken Edit_List<T>(this TextLabel label, List<T>? list, ref int inspected, out T? added)
    {
        using var header = StartCollection(label, ref inspected, list);
        return Edit_List(list, ref inspected, out added);
    }

    /// <summary>A list without a header.</summary>
    public static ChangesToken Edit_List<T>(List<T>? list) => Edit_List(list, out _);

    /// <inheritdoc cref="Edit_List{T}(List{T})"/>
    public static ChangesToken Edit_List<T>(List<T>? list, out T? added)
    {
        var inspected = -1;
        return Edit_List(list, ref inspected, out added);
    }

    /// <inheritdoc cref="Edit_List{T}(List{T})"/>
    public static ChangesToken Edit_List<T>(List<T>? list, ref int inspected) => Edit_List(list, ref inspected, out _);

    /// <inheritdoc cref="Edit_List{T}(List{T})"/>
    public static ChangesToken Edit_List<T>(List<T>? list, ref int inspected, out T? added, CollectionInspectorMeta? listMeta = null)
    {
        added = default;
        var token = EditElements(list, ref inspected, ref added, types: null, listMeta);
        return token.OnChanged(listMeta is null ? null : listMeta.OnChanged);
    }

    /// <summary>A list to which elements of the registered classes can be added.</summary>
    public static ChangesToken Edit_List<T>(this CollectionInspectorMeta listMeta, List<T>? list, TaggedTypes.DerrivedList types) =>
        listMeta.Edit_List(list, types, out _);

    /// <inheritdoc cref="Edit_List{T}(CollectionInspectorMeta, List{T}, TaggedTypes.DerrivedList)"/>
    public static ChangesToken Edit_List<T>(this CollectionInspectorMeta listMeta, List<T>? list, TaggedTypes.DerrivedList types,
        out T? added)
    {
        using var header = StartCollection(listMeta, list);
        return Edit_List(list, ref listMeta.Entered, types, out added, listMeta);
    }

    /// <inheritdoc cref="Edit_List{T}(CollectionInspectorMeta, List{T}, TaggedTypes.DerrivedList)"/>
    public static ChangesToken Edit_List<T>(this TextLabel label, List<T>? list, ref int inspected, TaggedTypes.DerrivedList types,
        out T? added)
    {
        using var header = StartCollection(label, ref inspected, list);
        return Edit_List(list, ref inspected, types, out added);
    }

    /// <inheritdoc cref="Edit_List{T}(CollectionInspectorMeta, List{T}, TaggedTypes.DerrivedList)"/>
    public static ChangesToken Edit_List<T>(List<T>? list, ref int inspected, TaggedTypes.DerrivedList types, out T? added,
        CollectionInspectorMeta? listMeta = null)
    {
        added = default;
        return EditElements(list, ref inspected, ref added, types, listMeta);
    }

    private static ChangesToken EditElements<T>(List<T>? list, ref int inspected, ref T? added, TaggedTypes.DerrivedList? types,
        CollectionInspectorMeta? listMeta)
    {
        var changes = ChangeTrackStart();
        if (IsNullWritten(list)) return changes;

        changes.Feed(CorrectEntered(ref inspected, list.Count));
        if (inspected != -1) ExitOrDrawElement(list, ref inspected);
        else if (!OrganiseList(list, listMeta)) DrawRows(list, ref inspected, ref added, types, listMeta);
        Nl();
        return changes;
    }

    private static void DrawRows<T>(List<T> list, ref int inspected, ref T? added, TaggedTypes.DerrivedList? types,
        CollectionInspectorMeta? listMeta)
    {
        if (types is null) AddOption(list, ref added, listMeta);
        var section = new CollectionSection<T>(list, listMeta);
        foreach (var element in section.Rows())
        {
            if (!element.IsNullOrDestroyed_Obj()) element.InspectValueInList(list, section.Index, ref inspected, listMeta);
            else if (!Utils.IsComponentType(list!, section.Index)) WriteMissing<T>("use edit_List_UObj");
            Nl();
        }

        if (types is null) CreateOptions(list, ref added, listMeta);
        else CreateOptions(list, ref added, types, listMeta);
        CopyPaste.InspectOptions<T>(listMeta);
    }

    private static void WriteMissing<T>(string hintForEngineObjects) =>
        (typeof(T).IsPlexoObject() ? hintForEngineObjects : "is NUll").DuvoLabel().Write();

    /// <summary>An entered element may have been removed since.</summary>
    /// <returns>Whether it has.</returns>
    private static bool CorrectEntered(ref int inspected, int count)
    {
        var isGone = inspected >= count;
        if (isGone || inspected < -1) inspected = -1;
        return isGone;
    }
}

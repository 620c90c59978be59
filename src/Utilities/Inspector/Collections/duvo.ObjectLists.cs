namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>A list of engine objects.</summary>
    public static ChangesToken Edit_List_UObj<T>(this TextLabel label, List<T?>? list) where T : class, IDestroyable
    {
        var inspected = -1;
        return label.Edit_List_UObj(list, ref inspected);
    }

    /// <inheritdoc cref="Edit_List_UObj{T}(TextLabel, List{T})"/>
    public static ChangesToken Edit_List_UObj<T>(this TextLabel label, List<T?>? list, ref int inspected) where T : class, IDestroyable
    {
        using var header = StartCollection(label, ref inspected, list);
        return Edit_or_select_List_UObj(list, ref inspected);
    }

    /// <inheritdoc cref="Edit_List_UObj{T}(TextLabel, List{T})"/>
    public static ChangesToken Edit_List_UObj<T>(List<T?>? list) where T : class, IDestroyable
    {
        var inspected = -1;
        return Edit_or_select_List_UObj(list, ref inspected);
    }

    /// <summary>A list whose rows are drawn by the page, with a button that appends an empty place.</summary>
    /// <inheritdoc cref="Edit_List{T}(TextLabel, List{T}, Func{T, T})"/>
    public static ChangesToken Edit_List_UObj<T>(List<T>? list, Func<T, T> lambda)
    {
        T? added = default;
        return EditFields(list, lambda, ref added, static (elements, ref _) => AddEmptyClick(elements, listMeta: null));
    }

    /// <inheritdoc cref="Edit_List_UObj{T}(TextLabel, List{T})"/>
    public static ChangesToken Edit_or_select_List_UObj<T>(List<T?>? list, ref int inspected, CollectionInspectorMeta? listMeta = null)
        where T : class, IDestroyable
    {
        var changes = ChangeTrackStart();
        if (IsNullWritten(list)) return ChangesToken.False;

        var wanted = inspected;
        inspected = Math.Clamp(inspected, -1, list.Count - 1);
        changes.Feed(inspected != wanted);

        if (inspected != -1) ExitOrDrawElement(list, ref inspected);
        else if (!OrganiseList(list, listMeta)) DrawObjectRows(list, ref inspected, listMeta);
        Nl();
        return changes;
    }

    private static void DrawObjectRows<T>(List<T?> list, ref int inspected, CollectionInspectorMeta? listMeta) where T : class, IDestroyable
    {
        AddEmptyClick(list, listMeta);
        var section = new CollectionSection<T?>(list, listMeta);
        foreach (var element in section.Rows())
        {
            InspectClassInList(element, list, section.Index, ref inspected, listMeta);
            Nl();
        }

        CopyPaste.InspectOptions<T>(listMeta);
    }
}

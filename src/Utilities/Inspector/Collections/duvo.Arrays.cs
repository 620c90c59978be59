using System.Diagnostics.CodeAnalysis;

namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>An array like a list. Adding and removing replaces it by a new one.</summary>
    public static ChangesToken Edit_Array<T>(this CollectionInspectorMeta? listMeta, [NotNullIfNotNull(nameof(array))] ref T[]? array)
    {
        var changes = ChangeTrackStart();
        using var header = StartCollection(listMeta, array);
        if (listMeta is null) "Array Meta is Null".DuvoLabel().WriteWarning();
        else EditArray(ref array, ref listMeta.Entered, listMeta).OnChanged(listMeta.OnChanged);
        return changes;
    }

    /// <inheritdoc cref="Edit_Array{T}(CollectionInspectorMeta, ref T[])"/>
    public static ChangesToken Edit_Array<T>(this TextLabel label, [NotNullIfNotNull(nameof(array))] ref T[]? array)
    {
        using var header = StartCollection(label, array);
        var inspected = -1;
        return EditArray(ref array, ref inspected);
    }

    /// <inheritdoc cref="Edit_Array{T}(CollectionInspectorMeta, ref T[])"/>
    public static ChangesToken Edit_Array<T>([NotNullIfNotNull(nameof(array))] ref T[]? array, ref int inspected) =>
        EditArray(ref array, ref inspected);

    private static ChangesToken EditArray<T>([NotNullIfNotNull(nameof(array))] ref T[]? array, ref int inspected,
        CollectionInspectorMeta? listMeta = null)
    {
        Nl();
        var changes = ChangeTrackStart();
        if (array is null)
        {
            if (Msg.Init.F(Msg.Array).DuvoLabel().ClickUnFocus().Nl()) array = [];
            return changes;
        }

        CorrectEntered(ref inspected, array.Length);
        if (inspected != -1)
        {
            ExitOrDrawElement(array, ref inspected);
            return changes;
        }

        AddClick(ref array);
        OrganiseArray(ref array, listMeta);
        Nl();
        for (var i = 0; i < array.Length && collectionInspector.OrganisedArray != array; i++)
        {
            InspectValueInArray(ref array, i, ref inspected, listMeta);
            Nl();
        }

        return changes;
    }

    private static void AddClick<T>(ref T[] array)
    {
        if (ElementType<T>.IsNew)
        {
            if (Icon.Create.ClickUnFocus(Msg.AddNewCollectionElement)) ReplaceArray(ref array, [.. array, Activator.CreateInstance<T>()]);
        }
        else if (Icon.Add.ClickUnFocus(Msg.AddEmptyCollectionElement))
        {
            ReplaceArray(ref array, [.. array, default!]);
            collectionInspector.IsLastSectionRequested = true;
        }
    }
}

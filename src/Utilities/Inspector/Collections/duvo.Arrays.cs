/*
 * Draws an array as rows or as the page of one entered element. The public overloads differ in
 * where the entered index is kept, and they pass on to EditArray. An array has a fixed length, so
 * adding builds a new one and hands it back through the caller's reference. Adding and organising
 * come before the rows, which therefore show the array as it is after them.
 */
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
        // The index starts at -1 in every call, so an entered element is not kept from pass to
        // pass. The overload with a reference to the index lets the caller keep it.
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
            // A null array gets only this button. Its rows are first drawn in the next pass.
            if (Msg.Init.F(Msg.Array).DuvoLabel().ClickUnFocus().Nl()) array = [];
            return changes;
        }

        // The array may have another length than when the element was entered, so the index is
        // corrected before it is used. -1 stands for the rows.
        CorrectEntered(ref inspected, array.Length);
        if (inspected != -1)
        {
            ExitOrDrawElement(array, ref inspected);
            return changes;
        }

        AddClick(ref array);
        OrganiseArray(ref array, listMeta);
        Nl();
        if (collectionInspector.OrganisedArray != array) DrawArrayRows(array, ref inspected, listMeta);
        return changes;
    }

    /// <summary>All elements at once, or what a search finds.</summary>
    private static void DrawArrayRows<T>(T[] array, ref int inspected, CollectionInspectorMeta? listMeta)
    {
        if (IsSearched(array, listMeta))
        {
            var section = new CollectionSection<T>(array, listMeta);
            // Index has to be the position in the array, not the number of the match, because
            // DrawRow reads array[index].
            foreach (var _ in section.Rows()) DrawRow(section.Index, ref inspected);
        }
        else
        {
            for (var i = 0; i < array.Length; i++) DrawRow(i, ref inspected);
        }

        void DrawRow(int index, ref int inspected)
        {
            using var subject = StartSubject(IdOf(array[index]));
            InspectValueInArray(ref array, index, ref inspected, listMeta);
            Nl();
        }
    }

    private static void AddClick<T>(ref T[] array)
    {
        // With [a, b], either branch makes an array of three with the new element at index 2: an
        // instance from the parameterless constructor, or the type's default, which is null for a
        // class.
        if (ElementType<T>.IsNew)
        {
            if (Icon.Create.ClickUnFocus(Msg.AddNewCollectionElement)) ReplaceArray(ref array, [.. array, Activator.CreateInstance<T>()]);
        }
        else if (Icon.Add.ClickUnFocus(Msg.AddEmptyCollectionElement))
        {
            ReplaceArray(ref array, [.. array, default!]);
        }
    }
}

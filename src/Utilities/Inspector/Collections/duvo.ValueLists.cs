namespace Tarnwick.Inspect;

public static partial class duvo
{
    private delegate void AddButton<T>(List<T> list, ref T? added);

    /// <summary>A list whose rows are fields.</summary>
    /// <param name="lambda">Edits one element and returns it.</param>
    public static ChangesToken Edit_List<T>(this TextLabel label, List<T>? list, Func<T, T> lambda) => label.Edit_List(list, lambda, out _);

    /// <inheritdoc cref="Edit_List{T}(TextLabel, List{T}, Func{T, T})"/>
    public static ChangesToken Edit_List<T>(this TextLabel label, List<T>? list, Func<T, T> lambda, out T? added)
    {
        using var header = StartCollection(label, list);
        return Edit_List(list, lambda, out added);
    }

    /// <inheritdoc cref="Edit_List{T}(TextLabel, List{T}, Func{T, T})"/>
    public static ChangesToken Edit_List<T>(List<T>? list, Func<T, T> lambda, out T? added)
    {
        added = default;
        return EditFields(list, lambda, ref added, static (elements, ref added) => AddOption(elements, ref added, listMeta: null));
    }

    /// <inheritdoc cref="Edit_List{T}(TextLabel, List{T}, Func{T, T})"/>
    public static ChangesToken Edit_List(this TextLabel label, List<int>? list) => label.Edit_List(list, lambda_int);

    /// <inheritdoc cref="Edit_List{T}(TextLabel, List{T}, Func{T, T})"/>
    public static ChangesToken Edit_List(this TextLabel label, List<Color>? list) => label.Edit_List(list, lambda_Color);

    /// <inheritdoc cref="Edit_List{T}(TextLabel, List{T}, Func{T, T})"/>
    public static ChangesToken Edit_List(this TextLabel label, List<(byte R, byte G, byte B, byte A)>? list) =>
        label.Edit_List(list, lambda_Color);

    /// <inheritdoc cref="Edit_List{T}(TextLabel, List{T}, Func{T, T})"/>
    public static ChangesToken Edit_List(this TextLabel label, List<string>? list) => label.Edit_List(list, lambda_string);

    /// <inheritdoc cref="Edit_List{T}(TextLabel, List{T}, Func{T, T})"/>
    public static ChangesToken Edit_List(this TextLabel name, List<string>? list, Func<string, string> lambda)
    {
        using var header = StartCollection(name, list);
        return Edit_List(list, lambda);
    }

    /// <inheritdoc cref="Edit_List{T}(TextLabel, List{T}, Func{T, T})"/>
    public static ChangesToken Edit_List(List<string>? list, Func<string, string> lambda)
    {
        var added = "";
        return EditFields(list, lambda, ref added, static (texts, ref _) =>
        {
            if (!Icon.Add.ClickUnFocus()) return;

            texts.Add("");
            collectionInspector.Lengthened = texts;
        });
    }

    /// <summary>A list of enumeration members.</summary>
    /// <param name="defaultValue">The first element that is added to an empty list.</param>
    public static ChangesToken Edit_List_Enum<T>(this TextLabel label, List<T> list, T defaultValue = default) where T : struct, Enum
    {
        (label with { Style = Styles.ListLabel }).Nl();
        return Edit_List_Enum(list, defaultValue);
    }

    /// <inheritdoc cref="Edit_List_Enum{T}(TextLabel, List{T}, T)"/>
    public static ChangesToken Edit_List_Enum<T>(List<T> list, T defaultValue = default) where T : struct, Enum
    {
        var changes = ChangeTrackStart();
        var deleted = -1;
        for (var i = 0; i < list.Count; i++)
        {
            var value = list[i];
            using var subject = StartSubject(IdOf(value));
            if (Icon.Delete.Click()) deleted = i;
            if (Edit_Enum(ref value).Nl()) list[i] = value;
        }

        if (deleted >= 0) list.RemoveAt(deleted);
        if ($"Add {typeof(T).ToDuvoStringType()}".DuvoLabel().Click()) list.Add(list is [.., var last] ? last : defaultValue);
        return changes;
    }

    private static ChangesToken EditFields<T>(List<T>? list, Func<T, T> edit, ref T? added, AddButton<T> drawAddButton)
    {
        var changes = ChangeTrackStart();
        if (IsNullWritten(list)) return changes;

        if (!OrganiseList(list, listMeta: null))
        {
            drawAddButton(list, ref added);
            var section = new CollectionSection<T>(list);
            foreach (var element in section.Rows())
            {
                if (IsEdited(element, edit, out var edited) && section.Index < list.Count) list[section.Index] = edited;
                Nl();
            }
        }

        Nl();
        return changes;
    }

    /// <summary>Whether a page's own editor has changed a value. It may also use the GUI directly.</summary>
    private static bool IsEdited<T>(T value, Func<T, T> edit, out T edited)
    {
        var changes = ChangeTrackStart();
        var wasChanged = Gui.Changed;
        edited = edit(value);
        changes.Feed(Gui.Changed && !wasChanged && !Equals(value, edited));
        return changes;
    }
}

/*
 * Draws one editor for each settable property of a record and gives the result back as a new
 * record instead of writing to the old one. Draw reads a property, passes the value to a section
 * or a one-line field, and compares what comes back with what it read; a difference produces a
 * copy that the remaining properties then work on. The instance has to live from one pass to the
 * next, because it remembers the entered section and holds the working copies of the lists. The
 * caller must store the returned object, or the edit is lost.
 */
using System.ComponentModel;
using System.Globalization;
using System.Reflection;
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Inspect;

/// <summary>
/// Editors for the properties that a record can be created with, under their <see cref="DisplayNameAttribute"/> if they have one. Lists and
/// other records are sections.
/// </summary>
internal sealed class RecordPage(Type type, string? only)
{
    private const int LabelWidth = 120;

    /// <summary>
    /// Kept between passes, as it knows which section is entered. Draw opens it only for a whole
    /// record.
    /// </summary>
    private readonly EnterExitContext _sections = new();
    private readonly Dictionary<PropertyInfo, ListEditor> _lists = [];

    /// <summary>
    /// An init accessor counts as a public setter, so positional record properties are included,
    /// while get-only and indexed ones are left out. The filter compares the name in code, not the
    /// display name.
    /// </summary>
    private readonly PropertyInfo[] _properties =
    [
        .. type.GetProperties().Where(property => property.SetMethod is { IsPublic: true } && property.GetIndexParameters().Length == 0
            && (only is null || property.Name == only)),
    ];

    /// <summary>A copy with another value of one property.</summary>
    public static object CopyWith(object record, PropertyInfo property, object? value)
    {
        // This is the method behind a `with` expression, which C# code cannot call by name. The
        // copy is shallow: it shares lists and nested records with the old one until they are
        // replaced too.
        var copy = record.GetType().GetMethod("<Clone>$")!.Invoke(record, null)!;
        property.SetValue(copy, value);
        return copy;
    }

    /// <summary>
    /// Returns the same instance when nothing was edited, so a caller can detect an edit by
    /// comparing references.
    /// </summary>
    public object Draw(object record)
    {
        // A single property is a section of the page around it.
        using var context = only is null ? _sections.StartContext() : null as IDisposable;
        foreach (var property in _properties)
        {
            // Reads from the newest copy, so two edits in one pass both survive. Lists compare by
            // reference here, which is why ListEditor returns the stored list itself while its
            // contents are equal.
            var value = property.GetValue(record);
            var edited = IsSection(property.PropertyType) ? DrawSection(record, property, value) : DrawField(property, value);
            if (!Equals(value, edited)) record = CopyWith(record, property, edited);
        }

        return record;
    }

    private static bool IsList(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>);

    private static bool IsSection(Type type) => IsList(type) || PlainValues.IsRecord(type);

    private object? DrawSection(object record, PropertyInfo property, object? value)
    {
        if (!IsList(property.PropertyType))
        {
            if (NameOf(property).DuvoLabel().IsConditionally_Entered(value is not null).Nl()) Nested_Inspect(ref value);
            return value;
        }

        // The editor is kept for each property because it holds the list being edited. The element
        // type is known only at run time, so List<int> gets a ListEditor<int> through reflection.
        if (!_lists.TryGetValue(property, out var editor))
        {
            var element = property.PropertyType.GetGenericArguments()[0];
            editor = (ListEditor)Activator.CreateInstance(typeof(ListEditor<>).MakeGenericType(element), NameOf(property))!;
            _lists.Add(property, editor);
        }

        return editor.Draw(value, (record as IDUVO_Options)?.GetOptions(property.Name));
    }

    private object? DrawField(PropertyInfo property, object? value)
    {
        // While a section is entered, the plain fields give up their space to it. Returning the
        // value as it came makes Draw see no edit.
        if (_sections.IsAnyEntered) return value;

        var label = NameOf(property).DuvoLabel(LabelWidth);
        // The value's runtime type decides before the declared type does. An `int?` that holds 5
        // gets the number field, but one that holds null matches no editor and is only shown as
        // text. A null in a property declared as object can be filled in as a string.
        var edited = value switch
        {
            bool flag => Changed(flag, (ref bool shown) => label.ToggleIcon(ref shown)),
            int number => Changed(number, (ref int shown) => label.Edit(ref shown)),
            long number => Changed(number, (ref long shown) => label.Edit(ref shown)),
            float number => Changed(number, (ref float shown) => label.Edit(ref shown)),
            double number => Changed(number, (ref double shown) => label.Edit(ref shown)),
            Enum member => EditMember(label, member),
            _ when property.PropertyType == typeof(string) || value is string
                || (value is null && property.PropertyType == typeof(object)) => EditText(label, (string?)value),
            _ => WriteValue(label, value),
        };
        Nl();
        return edited;
    }

    private delegate ChangesToken Editor<T>(ref T value);

    // Editors also report a change when another control of the page was used; the caller compares the values.
    private static T Changed<T>(T value, Editor<T> edit)
    {
        edit(ref value);
        return value;
    }

    private static object EditMember(TextLabel label, Enum member)
    {
        // The dropdown works on an int, so the member's value must fit into one; Enum.ToObject
        // turns the number back into the enumeration.
        var number = Convert.ToInt32(member, CultureInfo.InvariantCulture);
        label.Write();
        EditEnum_Internal(ref number, member.GetType());
        return Enum.ToObject(member.GetType(), number);
    }

    private static string? EditText(TextLabel label, string? text)
    {
        // The field needs a string, but an untouched null must stay null, or each pass would count
        // as an edit and copy the record. A text that the user clears, such as "a", does become
        // "".
        var edited = text ?? "";
        label.Edit(ref edited, PLAYTIME_GUI_WIDTH);
        return edited == "" && text is null ? null : edited;
    }

    /// <summary>
    /// Shows a value that has no editor. What is typed goes into a local string and is dropped.
    /// </summary>
    private static object? WriteValue(TextLabel label, object? value)
    {
        var text = Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
        label.Edit(ref text!, PLAYTIME_GUI_WIDTH);
        return value;
    }

    private static string NameOf(PropertyInfo property) =>
        property.GetCustomAttribute<DisplayNameAttribute>()?.DisplayName ?? property.Name.ToCaption();

    /// <summary>
    /// Changes the list in place; ListEditor notices that afterwards by comparing contents.
    /// </summary>
    private static void EditChoices(List<string> choices, List<string> options)
    {
        for (var i = 0; i < choices.Count; i++)
        {
            var choice = choices[i];
            using var subject = StartSubject(IdOf(choice));
            var isRemoved = Icon.Subtract.Click(Msg.RemoveFromCollection);
            Select_or_edit(ref choice, options, allowInsert: false);
            Nl();
            choices[i] = choice;
            // Removal waits until the row is drawn and written back. Stepping back then keeps the
            // next row from being skipped: removing entry 1 of three moves entry 2 to index 1, and
            // the loop visits index 1 again.
            if (isRemoved) choices.RemoveAt(i--);
        }

        if (Icon.Add.Click().Nl()) choices.Add("CHANGE ME");
    }

    /// <summary>
    /// Has no type parameter, so that one dictionary can hold editors for different element types.
    /// </summary>
    private abstract class ListEditor
    {
        /// <returns>Another list if the user changed something, so that records which share the old one keep it.</returns>
        public abstract object? Draw(object? value, List<string>? options);
    }

    private sealed class ListEditor<T>(string name) : ListEditor
    {
        private readonly CollectionInspectorMeta _meta = new(name, showAddButton: typeof(T).IsNew());
        /// <summary>
        /// The list that the record holds, compared by reference and not edited here; _shown is the
        /// copy that the controls change.
        /// </summary>
        private List<T>? _stored;
        private List<T> _shown = [];

        public override object? Draw(object? value, List<string>? options)
        {
            var stored = (List<T>?)value;
            // A different list means that the record was replaced from outside or the last result
            // was not kept, so the working copy starts again from it.
            if (!ReferenceEquals(stored, _stored))
            {
                _stored = stored;
                _shown = [.. stored ?? []];
            }

            DrawList(options);
            // Equal contents return the stored reference, so a null list that stays empty remains
            // null. After an edit, a fresh copy is returned and remembered, so the next pass
            // recognises it and later edits to _shown do not reach it.
            return _shown.SequenceEqual(_stored ?? []) ? _stored : _stored = [.. _shown];
        }

        private void DrawList(List<string>? options)
        {
            // Strings and enumeration members are edited directly in their rows; other element
            // types go to the collection inspector, which draws its own header.
            if (_shown is not List<string> && !typeof(T).IsEnum)
            {
                _meta.Enter_List(_shown).Nl();
                return;
            }

            if (!name.DuvoLabel().AddCount(_shown).IsEntered().Nl()) return;

            // Only strings for which the record supplies options get dropdowns. Without options
            // they are free text.
            if (_shown is List<string> choices && options is not null) EditChoices(choices, options);
            else if (_shown is List<string> texts) name.DuvoLabel().Edit_List(texts);
            else name.DuvoLabel().Edit_List(_shown, static member => (T)EditMember("".DuvoLabel(1), (Enum)(object)member!));
        }
    }
}

/*
 * Offers enumeration values and layers as dropdowns. Each dropdown works on a position in a list:
 * the current value is looked up, Select may move the position, and only a reported choice is
 * written back to the caller's variable. Values of an enumeration type mostly pass through
 * EditAsNumber, which turns them into an int and back around EditEnum_Internal, while values
 * already kept as an int go there directly. Names and numbers come from a cache that is filled
 * once for each type. The overloads with a label write it first and then continue with the one
 * without.
 */
using System.Collections.Concurrent;

namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>A dropdown of an enumeration's members.</summary>
    public static ChangesToken Edit_Enum<T>(ref T value, int width = -1) where T : struct, Enum =>
        EditAsNumber(ref value, (ref int number) => EditEnum_Internal(ref number, typeof(T), width));

    public static ChangesToken Edit_Enum<T>(this TextLabel label, ref T value) where T : struct, Enum
    {
        label.TryWrite();
        return Edit_Enum(ref value);
    }

    public static ChangesToken Edit_Enum<T>(this TextLabel label, ref T value, int valueWidth) where T : struct, Enum
    {
        label.FallbackWidthFraction(LabelFraction).TryWrite();
        return Edit_Enum(ref value, valueWidth);
    }

    /// <param name="options">The values that may be chosen.</param>
    public static ChangesToken Edit_Enum<T>(ref T value, List<int> options, int width = -1) where T : struct, Enum =>
        EditAsNumber(ref value, (ref int number) => EditEnum_Internal(ref number, typeof(T), options, width));

    /// <summary>A dropdown of an enumeration's members, for a value that is kept as a number.</summary>
    public static ChangesToken Edit_Enum<T>(ref int value, int width = -1) where T : struct, Enum =>
        EditEnum_Internal(ref value, typeof(T), width);

    public static ChangesToken Edit_Enum<T>(this TextLabel label, ref int value, int valueWidth = -1) where T : struct, Enum
    {
        label.FallbackWidthFraction(LabelFraction).TryWrite();
        return Edit_Enum<T>(ref value, valueWidth);
    }

    public static ChangesToken Edit_Enum<T>(this TextLabel label, ref int value, List<int> options) where T : struct, Enum
    {
        label.FallbackWidthFraction(LabelFraction).TryWrite();
        return EditEnum_Internal(ref value, typeof(T), options);
    }

    /// <param name="nameGetter">Returns the text of a member in the dropdown.</param>
    public static ChangesToken Edit_Enum<T>(ref T value, Func<T, object?> nameGetter, int width = -1) where T : struct, Enum
    {
        CheckLine();
        var members = Enum.GetValues<T>();
        // A value that no member has gives -1, so no entry matches and the value stays until the
        // user picks one. Where members share a value, the last is shown: with A = 0, B = 1 and C
        // = 1, the value 1 gives index 2.
        var index = Array.LastIndexOf(members, value);
        if (!Select(ref index, Array.ConvertAll(members, member => NameFrom(nameGetter, member)), width)) return ChangesToken.False;

        value = members[index];
        return ChangesToken.True;
    }

    public static ChangesToken Edit_Enum<T>(this TextLabel label, ref T value, Func<T, object?> nameGetter, int valueWidth = -1)
        where T : struct, Enum
    {
        label.FallbackWidthFraction(LabelFraction).TryWrite();
        return Edit_Enum(ref value, nameGetter, valueWidth);
    }

    /// <summary>Shows only a note, because flags cannot be edited here.</summary>
    public static ChangesToken Edit_EnumFlags<T>(ref T value, int width = -1) where T : struct, Enum => NoteAboutFlags();

    public static ChangesToken Edit_EnumFlags<T>(this TextLabel label, ref T value) where T : struct, Enum
    {
        label.TryWrite();
        return Edit_EnumFlags(ref value);
    }

    /// <summary>One of 32 layers. They have no names here.</summary>
    public static ChangesToken Edit_Layer(this TextLabel label, ref int layer)
    {
        label.TryWrite();
        // The entries are the numbers 0 to 31 in order, so the position in the list is the layer
        // itself and needs no lookup.
        return Select(ref layer, Enumerable.Range(0, 32).Select(number => $"{number}: ").ToList());
    }

    /// <param name="showIndex">Puts the value before each name that does not contain it.</param>
    internal static ChangesToken EditEnum_Internal(ref int current, Type type, int width = -1, bool showIndex = false)
    {
        CheckLine();
        var (values, names) = Members.Of(type);
        var entries = names;
        // Builds a new array, because names belongs to the cache. With value 2, "Two" becomes
        // "2:Two" and "Level 2" stays; "Level 12" stays as well, since any occurrence of the digit
        // counts.
        if (showIndex) entries = names.Zip(values, static (name, value) => name.Contains($"{value}") ? name : $"{value}:{name}").ToArray();
        var index = Array.LastIndexOf(values, current);
        if (!Select(ref index, entries, width)) return ChangesToken.False;

        // The index is used only after a reported choice, because until then it can be -1.
        current = values[index];
        return ChangesToken.True;
    }

    /// <summary>
    /// Offers just the given numbers, in the order of the list.
    /// </summary>
    internal static ChangesToken EditEnum_Internal(ref int current, Type type, List<int> options, int width = -1)
    {
        CheckLine();
        // A number without a member still gets an entry, with nothing after the colon, as in "7:".
        var names = options.ConvertAll(option => $"{option}:{Enum.GetName(type, Enum.ToObject(type, option))}");
        var index = options.LastIndexOf(current);
        // A width of -1 means that the caller gave none.
        if (!(width == -1 ? Select(ref index, names) : Select_Index(ref index, names, width))) return ChangesToken.False;

        current = options[index];
        return ChangesToken.True;
    }

    private delegate ChangesToken NumberEditor(ref int number);

    /// <summary>
    /// Lets an editor of int work on an enumeration, and assigns the value only if that editor
    /// reports a change.
    /// </summary>
    private static ChangesToken EditAsNumber<T>(ref T value, NumberEditor edit) where T : struct, Enum
    {
        int number;
        try
        {
            number = Convert.ToInt32(value);
            // Called for its exception, not its result: it converts every member, so one beyond
            // the range of int fails inside this try and not later while drawing. In an
            // enumeration based on long, the value 0 converts well although another member of 1L
            // << 40 does not.
            Members.Of(typeof(T));
        }
        catch (OverflowException exception)
        {
            $"Can't convert {typeof(T).ToDuvoStringType()} to Enum".DuvoLabel().WriteWarning();
            if ("Log to Console".DuvoLabel().Click()) Log.Error(exception.ToString());
            return ChangesToken.False;
        }

        if (!edit(ref number)) return ChangesToken.False;

        value = number.ToEnum<T>();
        return ChangesToken.True;
    }

    private static string NameFrom<T>(Func<T, object?> nameGetter, T member)
    {
        // The getter is the caller's code and runs for each member on each draw. If it throws,
        // only that entry shows the error mark, and the others remain usable.
        try
        {
            return nameGetter(member).GetNameForInspector();
        }
        catch (Exception)
        {
            return $"!Errr! {member}";
        }
    }

    /// <summary>The values and readable names of enumerations, in ascending order.</summary>
    private static class Members
    {
        /// <summary>
        /// Shared by all callers, so the arrays must not be changed. A type whose conversion throws
        /// is not stored and is tried again at the next call.
        /// </summary>
        private static readonly ConcurrentDictionary<Type, (int[], string[])> Known = new();

        public static (int[] Values, string[] Names) Of(Type type) => Known.GetOrAdd(type, static read => Read(read));

        /// <summary>
        /// Values and names are matched by position. Both calls sort by the unsigned value, which
        /// keeps them aligned and puts a member of -1 after 0 and 1.
        /// </summary>
        private static (int[], string[]) Read(Type type) =>
            (Enum.GetValuesAsUnderlyingType(type).Cast<object>().Select(Convert.ToInt32).ToArray(),
                Array.ConvertAll(Enum.GetNames(type), static name => name.ToCaption()));
    }
}

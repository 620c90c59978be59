using System.Collections;

namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>The texts that label the fields of <see cref="lambda_string_role"/>, by element.</summary>
    private static List<string>? ElementRoles
    {
        get => World.Local<RolesOfElements>().Texts;
        set => World.Local<RolesOfElements>().Texts = value;
    }

    // Each edits one value and returns it, for the collections whose rows are fields.
    public static int lambda_int(int val)
    {
        Edit(ref val);
        return val;
    }

    public static Color lambda_Color(Color val)
    {
        Edit(ref val);
        return val;
    }

    public static (byte R, byte G, byte B, byte A) lambda_Color((byte R, byte G, byte B, byte A) val)
    {
        Edit(ref val);
        return val;
    }

    public static string lambda_string(string val)
    {
        Edit(ref val!);
        return val;
    }

    /// <summary>A field for a text, after the element's role.</summary>
    public static string lambda_string_role(string val)
    {
        if (TryGetObj(ElementRoles, collectionInspector.Index) is { } role) role.GetNameForInspector().DuvoLabel(90).Edit(ref val!);
        else Edit(ref val!);
        return val;
    }

    /// <summary>The value at a position, in the order in which the dictionary yields its entries.</summary>
    public static V? TryGetElementByIndex<K, V>(this Dictionary<K, V>? list, int index, V? defaultValue = default) where K : notnull =>
        list is not null && index >= 0 && index < list.Count ? list.GetElementAt(index).Value : defaultValue;

    /// <summary>The sum of the elements' counts.</summary>
    public static int CountForInspector<T>(this List<T?> list) where T : IGotCount =>
        list.Sum(static element => element.IsNullOrDestroyed_Obj() ? 0 : element.GetCount());

    public static object? TryGetObj(this IList? list, int index) => index >= 0 && index < list?.Count ? list[index] : null;

    private sealed class RolesOfElements
    {
        public List<string>? Texts { get; set; }
    }
}

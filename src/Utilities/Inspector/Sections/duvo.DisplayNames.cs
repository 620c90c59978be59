using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>The display name of any value. It is never null.</summary>
    public static string GetNameForInspector<T>(this T obj) => obj switch
    {
        _ when obj.IsMissing() => $"NULL ({typeof(T).ToDuvoStringType()})",
        string text => text,
        TextLabel label => label,
        IDestroyable engineObject => engineObject.GetNameForInspector_Uobj(),
        Enum => obj.ToString().ToCaption(),
        _ => DefaultName(obj),
    };

    public static string GetNameForInspector_Uobj<T>(this T? obj) where T : IDestroyable => obj switch
    {
        null => $"NULL UObj {typeof(T).ToDuvoStringType()}",
        { IsDestroyed: true } => $"Destroyed UObj {typeof(T).ToDuvoStringType()}",
        _ when ToDuvoStringInterfacePart(obj, out var name) => name,
        Component { HasOwner: true } component => $"{component.GetType().ToDuvoStringType()} on {component.GameObject.Name}",
        GameObject gameObject => gameObject.Name,
        _ => DefaultName(obj),
    };

    /// <summary>The first line of the name that the object itself returns.</summary>
    public static bool ToDuvoStringInterfacePart(object? obj, [NotNullWhen(true)] out string? name)
    {
        name = (obj as IGotReadOnlyName)?.GetReadOnlyName()?.FirstLine() ?? (obj as IGotName)?.NameForInspector?.FirstLine();
        return name is not null;
    }

    private static string DefaultName(object obj)
    {
        if (ToDuvoStringInterfacePart(obj, out var name)) return name;

        var type = obj.GetType();
        var text = Convert.ToString(obj, CultureInfo.InvariantCulture) ?? "";
        if (text.StartsWith(type.Name + " { ", StringComparison.Ordinal)) return RecordName(type, text);

        var isTypeName = text == "" || text == type.ToString();

        // Only names are shortened: an amount, a vector or a duration would lose all but its last digits.
        if (type.IsValueType && !isTypeName) return text;

        name = (isTypeName ? type.ToDuvoStringType().Split('`')[0] : text).SimplifyTypeName().ToCaption();
        return obj is IGotCount counted ? $"{name} [{counted.GetCount()}]" : name;
    }

    /// <summary>The first value of a record, which tells it from others of its type: mostly its id.</summary>
    private static string RecordName(Type type, string text)
    {
        var value = text[(text.IndexOf('=') + 1)..].Split([", ", " }"], 2, StringSplitOptions.None)[0].Trim();
        var isName = value != "" && !value.Contains('{') && !value.StartsWith("System.", StringComparison.Ordinal);
        return isName ? value : type.ToDuvoStringType().ToCaption();
    }
}

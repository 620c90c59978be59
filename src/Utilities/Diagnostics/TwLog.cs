using System.Diagnostics.CodeAnalysis;

namespace Tarnwick.Utils;

/// <summary>Keeps the log readable: standard texts, and errors that do not repeat every frame.</summary>
public static partial class TwLog
{
    /// <summary>Returns whether the value is null, and logs an error if so.</summary>
    public static bool IfNull<T>([NotNullWhen(false)] T? val, string context)
    {
        if (val is null) Log.Error(IsNull(val, context));
        return val is null;
    }

    public static string IsNull<T>(T val, string context) => $"{context}: {typeof(T).ToDuvoStringType()} is not found";

    /// <summary>The text for an unhandled enumeration value; the caller logs or throws it.</summary>
    public static string CaseNotImplemented(object unimplementedValue) =>
        $"Case [{unimplementedValue.ToString().SimplifyTypeName()}] for [{unimplementedValue.GetType().Name}] is not implemented";

    public static string CaseNotImplemented(object unimplementedValue, string context) =>
        $"{CaseNotImplemented(unimplementedValue)} for {context}";
}

/*
 * Builds messages from a format and arguments of several kinds. The overloads for objects and
 * functions get their texts through TextOrError, which logs an exception and puts ERR in place of
 * the text. Formatting then ends in TryFormat, whose null tells the calling overload to return
 * BadFormat followed by the raw format.
 */
namespace Tarnwick.Utils;

/// <summary>General-purpose extensions of texts, numbers, collections and types.</summary>
public static partial class TwSharp
{
    public const string BadFormat = "!Bad format: ";

    private const string FailedArgument = "ERR";

    /// <summary>
    /// Like <see cref="string.Format(string, object)"/>, but never throws: for a bad format the result starts with <see cref="BadFormat"/>.
    /// </summary>
    public static string F(this string? format, string? obj) => TryFormat(format, [obj]) ?? $"{BadFormat}{format} {obj}";

    public static string F(this string? format, string? obj1, string? obj2) =>
        TryFormat(format, [obj1, obj2]) ?? $"{BadFormat}{format} {obj1} {obj2}";

    /// <summary>
    /// A null array counts as no arguments, and the fallback leaves the arguments out.
    /// </summary>
    public static string F(this string? format, params string?[]? objs) => TryFormat(format, [.. objs ?? []]) ?? BadFormat + format;

    public static string F(this string? format, object? obj1) => format.F(SafeName(obj1));

    public static string F(this string? format, params object?[]? objs) => format.F(Array.ConvertAll(objs ?? [], SafeName));

    public static string F(this string? format, Type? type) =>
        TryFormat(format, [type.ToDuvoStringType()]) ?? $"{BadFormat}{format} {type?.FullName ?? "null type"}";

    public static string F(this string? format, Func<string?> func) => format.F(TextOrError(func, static produce => produce()));

    private static string? SafeName(object? obj) => TextOrError(obj, duvo.GetNameForInspector);

    private static string? TextOrError<T>(T source, Func<T, string?> getText)
    {
        try
        {
            return getText(source);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            return FailedArgument;
        }
    }

    private static string? TryFormat(string? format, ReadOnlySpan<object?> texts)
    {
        try
        {
            // A null format counts as a bad one and takes the same fallback.
            return format is null ? null : string.Format(format, texts);
        }
        catch (FormatException)
        {
            // The format "{1}" with the single argument "x" ends here and becomes "!Bad format:
            // {1} x".
            return null;
        }
    }
}

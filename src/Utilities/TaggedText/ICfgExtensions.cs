namespace Tarnwick.Utils;

/// <summary>Copies state between <see cref="ICfg"/> objects, and finds the classes of a <see cref="DerivedListAttribute"/>.</summary>
public static partial class ICfgExtensions
{
    public static void TryCopyIcfg(object? from, object? into)
    {
        if (from != into && from is ICfg source && into is ICfg target) target.Decode(source.Encode()?.CfgData ?? default);
    }

    /// <summary>The classes of the type's own <see cref="DerivedListAttribute"/>; null when there are none.</summary>
    public static List<Type>? TryGetDerivedClasses(this Type type) =>
        type.TryGetClassAttribute<DerivedListAttribute>()?.DerivedTypes is { Count: > 0 } types ? [.. types] : null;
}

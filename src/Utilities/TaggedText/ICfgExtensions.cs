namespace Tarnwick.Utils;

/// <summary>Copies between objects that speak tagged text, and finds the classes that a base declares.</summary>
public static class ICfgExtensions
{
    public static void TryCopyIcfg(object? from, object? into)
    {
        if (from != into && from is ICfg source && into is ICfg target) target.Decode(source.Encode()?.CfgData ?? default);
    }

    /// <summary>The classes of the type's own <see cref="DerivedListAttribute"/>; null when there are none.</summary>
    public static List<Type>? TryGetDerivedClasses(this Type type) =>
        type.TryGetClassAttribute<DerivedListAttribute>()?.DerivedTypes is { Count: > 0 } types ? [.. types] : null;
}

using System.Globalization;

namespace Game.App.Helpers;

/// <summary>Parses enumeration values and lists values and flags.</summary>
public static class EnumExtensions
{
    public static T ParseEnum<T>(this string value) where T : struct, Enum => Enum.Parse<T>(value, ignoreCase: true);

    public static IEnumerable<T> GetAllItems<T>() where T : struct, Enum => Enum.GetValues<T>();

    public static IEnumerable<T> GetAllItems<T>(this T value) where T : struct, Enum => GetAllItems<T>();

    public static IEnumerable<T> GetAllSelectedItems<T>(this T value) where T : struct, Enum =>
        GetAllItems<T>().Where(item => value.Contains(item));

    public static bool Contains<T>(this T value, T request) where T : struct, Enum => (Bits(request) & ~Bits(value)) == 0;

    private static int Bits(Enum value) => Convert.ToInt32(value, CultureInfo.InvariantCulture);
}

/*
 * Fixes the platform in Type, from which Name derives its lower-case text, so both change
 * together.
 */
namespace Game.App;

/// <summary>The platform that this build reports to the servers.</summary>
public static class CurrentPlatform
{
    public enum PlatformType { Android, Ios }

    public static PlatformType Type => PlatformType.Android;

    public static string Name => PlatformString(Type);

    /// <summary>
    /// A value outside the enum, such as (PlatformType)2, throws.
    /// </summary>
    public static string PlatformString(PlatformType type) => type switch
    {
        PlatformType.Android => "android",
        PlatformType.Ios => "ios",
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };
}

namespace Tarnwick.Utils;

/// <summary>The tools that the developer panel gathers on one page.</summary>
public static partial class TwUtils
{
    public static ScreenShootTaker ScreenShots => World.Local<ScreenShootTaker>();

    public static string ToMegabytes(uint bytes) => $"{bytes >> 20} Mb";

    public static string ToMegabytes(long bytes) => $"{(bytes >> 10) / 1024} Mb";
}

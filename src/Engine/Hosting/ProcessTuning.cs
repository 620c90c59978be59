using System.Runtime;
using System.Runtime.InteropServices;

namespace Engine.Hosting;

/// <summary>Keeps the C library from handing large buffers back to the system after every frame, which costs milliseconds.</summary>
internal static partial class ProcessTuning
{
    private const int TrimThreshold = -1, MapThreshold = -3, MostArenas = -8;
    private const int Megabyte = 1 << 20;

    /// <summary>The runtime notes which code this run needs, and has another core compile what the last run needed.</summary>
    public static void CompileAhead(string folder)
    {
        ProfileOptimization.SetProfileRoot(folder);
        ProfileOptimization.StartProfile("startup.cache");
    }

    public static void Apply()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            SetOption(TrimThreshold, 64 * Megabyte);
            SetOption(MapThreshold, 32 * Megabyte);

            // Otherwise every worker that once rasterised a picture keeps that much for itself.
            SetOption(MostArenas, 2);
        }
        catch (Exception failure) when (failure is DllNotFoundException or EntryPointNotFoundException)
        {
            // Another C library, with habits of its own.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}

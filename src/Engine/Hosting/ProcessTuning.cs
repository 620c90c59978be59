using System.Runtime;
using System.Runtime.InteropServices;

namespace Engine.Hosting;

/// <summary>What the runtime and the C library are told, so that the program starts quickly and keeps little memory.</summary>
internal static partial class ProcessTuning
{
    private const int TrimThreshold = -1, MapThreshold = -3, MostArenas = -8;
    private const int Megabyte = 1 << 20;

    // Other C libraries have habits of their own.
    private static readonly bool HasGlibc = NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "gnu_get_libc_version", out _);

    /// <summary>The runtime notes which code this run needs, and has another core compile what the last run needed.</summary>
    public static void CompileAhead(string folder)
    {
        ProfileOptimization.SetProfileRoot(folder);
        ProfileOptimization.StartProfile("startup.cache");
    }

    /// <summary>Large buffers would otherwise go back to the system after every frame, which costs milliseconds.</summary>
    public static void KeepFreeMemory()
    {
        if (!HasGlibc) return;
        SetOption(TrimThreshold, 64 * Megabyte);
        SetOption(MapThreshold, 32 * Megabyte);

        // Otherwise every worker that once rasterised a picture keeps that much for itself.
        SetOption(MostArenas, 2);
    }

    public static void GiveBackFreeMemory()
    {
        if (HasGlibc) Trim(0);
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint keptBytes);
}

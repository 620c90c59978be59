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

    /// <summary>Due before any thread is started: the C library fixes its number of arenas once it has made a few.</summary>
    public static void TuneAllocator()
    {
        if (!HasGlibc) return;

        // The buffers of a frame stay for the next one, which saves milliseconds. Pictures go back to the system when they are freed.
        SetOption(TrimThreshold, 8 * Megabyte);
        SetOption(MapThreshold, Megabyte / 2);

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

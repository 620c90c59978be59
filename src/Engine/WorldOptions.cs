using System.Globalization;
using System.Net.NetworkInformation;

namespace Engine;

/// <summary>A world's settings and its access to the machine. The defaults use nothing outside the process.</summary>
public sealed record WorldOptions
{
#if DEBUG
    private const bool IsDebugBuild = true;
#else
    private const bool IsDebugBuild = false;
#endif

    /// <summary>The folder of saves and preferences. Without one, preferences are kept in memory.</summary>
    public string? DataFolder { get; init; }

    /// <summary>
    /// Called before each write of the save and the preferences. Throws an <see cref="OtherProgressException"/> when another copy of the
    /// program has used the folder.
    /// </summary>
    public Action ClaimDataFolder { get; init; } = static () => { };

    public string? LogFile { get; init; }

    public Vector2 PixelSize { get; init; } = new(540, 960);

    /// <summary>The wall clock (UTC) starts here and moves only with the world. Null follows the machine's clock.</summary>
    public DateTime? StartTime { get; init; } = new(2026, 6, 1, 9, 0, 0, DateTimeKind.Utc);

    public TimeZoneInfo TimeZone { get; init; } = TimeZoneInfo.Utc;

    /// <summary>The seed of <see cref="Rng"/>. Null gives different random numbers in each run.</summary>
    public int? Seed { get; init; } = 1;

    public CultureInfo SystemCulture { get; init; } = CultureInfo.InvariantCulture;

    /// <summary>The link by which the program was started, if any.</summary>
    public string? LaunchUrl { get; init; }

    public Func<bool> HasNetwork { get; init; } = static () => false;

    public IShell Shell { get; init; } = new RecordingShell();

    /// <summary>Whether developer tools are part of the program.</summary>
    public bool IsDevelopmentBuild { get; init; }

    /// <summary>
    /// Whether the program also stands in for an editor. A development build does while it plays, and the tool mode always.
    /// </summary>
    public bool HasEditor { get; init; }

    /// <summary>False in the tool mode, in which no game runs.</summary>
    public bool IsPlaying { get; init; } = true;

    /// <summary>The options of a real run: the machine's clock, zone and language, and a log beside the save.</summary>
    internal static WorldOptions ForThisMachine(string dataFolder, IShell shell, bool isPlaying) => new()
    {
        DataFolder = dataFolder,
        LogFile = Path.Combine(dataFolder, "log.txt"),
        StartTime = null,
        TimeZone = TimeZoneInfo.Local,
        Seed = null,
        SystemCulture = CultureInfo.CurrentUICulture,
        HasNetwork = static () => NetworkInterface.GetIsNetworkAvailable(),
        Shell = shell,
        IsPlaying = isPlaying,
        IsDevelopmentBuild = IsDebugBuild,
        HasEditor = IsDebugBuild || !isPlaying,
    };
}

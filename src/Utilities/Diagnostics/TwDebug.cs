namespace Tarnwick.Utils;

/// <summary>The switches that decide whether debug behaviour is on.</summary>
public static partial class TwDebug
{
    public static bool IsDevelopmentBuild => World.Current.Options.IsDevelopmentBuild;

    /// <summary>Whether the running program was built with that directive.</summary>
    public static bool IsDefined(string directive) => directive switch
    {
        "DEVELOP" => IsDevelopmentBuild,
        "RELEASE" => !IsDevelopmentBuild,
#if REALTIME_DOWNLOAD
        "REALTIME_DOWNLOAD" => true,
#endif
        _ => false,
    };

    public static bool ShowDebugOptions => World.Local<Switches>().ShowDebugOptions;

    /// <summary>True without debug options; with them, the stored choice to behave like a release.</summary>
    public static bool IsRelease
    {
        get => !ShowDebugOptions || World.Local<Switches>().EmulateRelease.GetValue();
        set => World.Local<Switches>().EmulateRelease.SetValue(value);
    }

    /// <summary>Shows the debug options for the rest of this run.</summary>
    public static void ForceDebugOption() => World.Local<Switches>().ShowDebugOptions = true;

    private sealed class Switches
    {
        public bool ShowDebugOptions { get; set; } = IsDevelopmentBuild;

        public PlayerPrefValue.Bool EmulateRelease { get; } = new("tw_emlRls", false);
    }
}

using System.Globalization;
using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>The machine that the current world runs on.</summary>
public static class Device
{
    private const string IdKey = "device.id";

    /// <summary>The folder for everything that is kept between runs.</summary>
    public static string DataFolder => Options.DataFolder ?? throw new InvalidOperationException("This world has no DataFolder option.");

    public static CultureInfo SystemCulture => Options.SystemCulture;

    public static string? LaunchUrl => Options.LaunchUrl;

    /// <summary>Whether the machine has an active network interface. Nothing is sent.</summary>
    public static bool HasNetwork => Options.HasNetwork();

    public static string OperatingSystem => RuntimeInformation.OSDescription;

    /// <summary>"Windows", "MacOSX" or "Linux".</summary>
    public static string SystemFamily =>
        RuntimeInformation.IsOSPlatform(OSPlatform.Windows) ? "Windows"
        : RuntimeInformation.IsOSPlatform(OSPlatform.OSX) ? "MacOSX"
        : "Linux";

    public static string Model => $"Desktop {RuntimeInformation.OSArchitecture}";

    /// <summary>A random id, created at the first call and stored in the preferences.</summary>
    public static string Id
    {
        get
        {
            var arePreferencesKnown = Preferences.Loaded.IsCompleted;
            if (Preferences.Has(IdKey)) return Preferences.GetString(IdKey);

            // It must not replace one that cannot be read yet.
            var created = World.Local<NewId>().Text;
            if (arePreferencesKnown) Preferences.SetString(IdKey, created);
            return created;
        }
    }

    public static string Clipboard
    {
        get => Options.Shell.Clipboard;
        set => Options.Shell.Clipboard = value;
    }

    private static WorldOptions Options => World.Current.Options;

    /// <summary>Opens an http, https or mailto address. All others are refused, because they could start a program.</summary>
    public static bool OpenUrl(string? address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https" or "mailto"
            ? Options.Shell.Open(uri)
            : Refuse($"'{address?.HideValues()}' is not opened: only http, https and mailto addresses are.");

    public static bool OpenFolder(string? path) =>
        Directory.Exists(path)
            ? Options.Shell.Open(new Uri(Path.GetFullPath(path)))
            : Refuse($"'{path}' is not opened: only existing folders are.");

    private static bool Refuse(string reason)
    {
        Log.Warning(reason);
        return false;
    }

    private sealed class NewId
    {
        public string Text { get; } = Guid.NewGuid().ToString("N");
    }
}

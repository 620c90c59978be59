using System.Globalization;

namespace Engine.Platform;

/// <summary>Settings that belong to the device and not to the save. Each change is written at once, on a worker thread.</summary>
public static class Preferences
{
    /// <summary>
    /// Completes when the stored values are known, which is normally at once. Until then there are only those that were set since the
    /// start; they replace the stored ones.
    /// </summary>
    public static Task Loaded => Current.Loaded;

    /// <summary>True for a few seconds after the start if the file exists but cannot be read yet.</summary>
    public static bool AreWorthWaitingFor => Current.IsWorthWaitingFor;

    private static PreferenceStore Current => World.Local<PreferenceStore>();

    public static bool Has(string key) => Current.TryGet(key, out _);

    public static string GetString(string key, string fallback = "") => Current.TryGet(key, out var value) ? value ?? fallback : fallback;

    public static int GetInt(string key, int fallback = 0) => Parse(key, fallback);

    public static float GetFloat(string key, float fallback = 0) => Parse(key, fallback);

    public static void SetString(string key, string value) => Current.Set(key, value);

    public static void SetInt(string key, int value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));

    public static void SetFloat(string key, float value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>Sets a value that must not be lost. Completes when it is in the file.</summary>
    /// <param name="change">Gets the old value and returns the new one. It is called more than once, on a worker thread.</param>
    /// <returns>False if the file could not be written for three seconds. Then the old value stays, also at the next start.</returns>
    public static Task<bool> TryChange(string key, Func<string, string> change) => Current.TryChange(key, old => change(old ?? ""));

    public static void DeleteAll() => Current.Clear();

    private static T Parse<T>(string key, T fallback) where T : IParsable<T> =>
        T.TryParse(GetString(key), CultureInfo.InvariantCulture, out var value) ? value : fallback;
}

using System.Globalization;
using Newtonsoft.Json;

namespace Engine.Platform;

/// <summary>Settings that belong to the device and not to the save. Each change is written at once, on a worker thread.</summary>
public static class Preferences
{
    private static Store Current => World.Local<Store>();

    public static bool Has(string key) => Current.Values.ContainsKey(key);

    public static string GetString(string key, string fallback = "") => Current.Values.GetValueOrDefault(key) ?? fallback;

    public static int GetInt(string key, int fallback = 0) => Parse(key, fallback);

    public static float GetFloat(string key, float fallback = 0) => Parse(key, fallback);

    public static void SetString(string key, string value)
    {
        if (Current.Values.GetValueOrDefault(key) == value) return;
        Current.Values[key] = value;
        Current.Save();
    }

    public static void SetInt(string key, int value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));

    public static void SetFloat(string key, float value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));

    public static void DeleteAll()
    {
        Current.Values.Clear();
        Current.Save();
    }

    private static T Parse<T>(string key, T fallback) where T : IParsable<T> =>
        T.TryParse(GetString(key), CultureInfo.InvariantCulture, out var value) ? value : fallback;

    private sealed class Store : IDisposable
    {
        private readonly string? _path = World.Current.Options.DataFolder is { } folder ? Path.Combine(folder, "preferences.json") : null;
        private Task _writing = Task.CompletedTask;
        private string? _unwritten;

        public Store()
        {
            if (File.Exists(_path)) Try("read", () => JsonConvert.PopulateObject(File.ReadAllText(_path), Values));
        }

        public Dictionary<string, string?> Values { get; } = [];

        // Writes on a worker thread: a busy disk can block for 200 ms.
        public void Save()
        {
            if (_path is null) return;
            _unwritten = JsonConvert.SerializeObject(Values, Formatting.Indented);
            _writing = _writing.ContinueWith(_ => WriteLatest(_path), TaskScheduler.Default);
        }

        public void Dispose() => _writing.Wait();

        private void WriteLatest(string path)
        {
            if (Interlocked.Exchange(ref _unwritten, null) is { } text) Try("written", () => SafeFile.Write(path, text));
        }

        private void Try(string done, Action action)
        {
            try
            {
                action();
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException)
            {
                Log.Warning($"{_path} could not be {done}: {exception.Message}");
            }
        }
    }
}

using System.Text.RegularExpressions;

namespace Game.Data.Localization;

/// <summary>Finds the text of a key in the current language.</summary>
public static partial class LocalizationUtils
{
    private static Source Current => World.Local<Source>();

    public static SystemLanguage CurrentLanguage => Current.Service?.CurrentLanguage.CurrentValue ?? SystemLanguage.English;

    public static void Initialize(ResourceService resources, ILocalizationService service)
    {
        var source = Current;
        source.Table = resources.Localization;
        source.Service = service;
        service.CurrentLanguage.Subscribe(_ => source.Changed.ForceNotify());
    }

    public static string GetLocalizedString(string? key)
    {
        if (string.IsNullOrEmpty(key))
        {
            Log.Warning("GetLocalizedString: string is null");
            return "";
        }
        if (Current.Table is not { } table) return key;
        if (table.GetString(key) is { } text) return Unescape(text);
        TwLog.ChillLogger.LogErrorOnce($"Localization for {key} is missing", key);
        return key;
    }

    /// <summary>Whether the table has a row for the key.</summary>
    public static bool HasKey(string key) => Current.Table?.Strings.ContainsKey(key) == true;

    /// <summary>Emits the result of <paramref name="compose"/>, and calls it again after every change of the language.</summary>
    public static Observable<string> Follow(Func<string> compose) => Current.Changed.Select(compose, static (_, text) => text());

    // Unescapes each sequence separately, so that an invalid one is kept as it is and the others still work.
    private static string Unescape(string text) =>
        text.Contains('\\') ? EscapeSequence().Replace(text, static match => Regex.Unescape(match.Value)) : text;

    [GeneratedRegex(@"\\([nrtabefv]|x[0-9A-Fa-f]{2}|u[0-9A-Fa-f]{4}|c[A-Za-z]|[0-7]{1,3}|\W)")]
    private static partial Regex EscapeSequence();

    private sealed class Source
    {
        public ILocalizationRepository? Table { get; set; }
        public ILocalizationService? Service { get; set; }
        public ReactiveProperty<Unit> Changed { get; } = new();
    }
}

using System.Globalization;

namespace Game.Data.Localization;

/// <summary>The languages of the game. Their numbers are stored in <see cref="Preferences"/>.</summary>
public enum SystemLanguage { English = 10, French = 14, German = 15, Portuguese = 28, Russian = 30, Spanish = 34 }

/// <summary>Maps the system's culture to a language of the game.</summary>
public static class SystemLanguages
{
    /// <summary>Returns English when the game is not translated into the culture's language.</summary>
    public static SystemLanguage Of(CultureInfo culture) => culture.TwoLetterISOLanguageName switch
    {
        "fr" => SystemLanguage.French,
        "de" => SystemLanguage.German,
        "pt" => SystemLanguage.Portuguese,
        "ru" => SystemLanguage.Russian,
        "es" => SystemLanguage.Spanish,
        _ => SystemLanguage.English,
    };
}

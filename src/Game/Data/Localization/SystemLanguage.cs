using System.Globalization;

namespace Game.Data.Localization;

/// <summary>A language by the number under which the preferences keep it.</summary>
public enum SystemLanguage { English = 10, French = 14, German = 15, Portuguese = 28, Russian = 30, Spanish = 34 }

/// <summary>Finds the game's language for a system's.</summary>
public static class SystemLanguages
{
    /// <summary>English for a culture whose language the game does not speak.</summary>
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

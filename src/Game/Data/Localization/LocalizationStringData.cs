namespace Game.Data.Localization;

/// <summary>A row of the table "localization_base": one text in six languages.</summary>
public sealed partial record LocalizationStringData
{
    public string? id { get; init; }
    public string? en { get; init; }
    public string? ru { get; init; }
    public string? es { get; init; }
    public string? de { get; init; }
    public string? fr { get; init; }
    public string? pt_br { get; init; }

    /// <summary>The text in the language; if it is missing, the English text.</summary>
    public string? GetString(SystemLanguage language) => GetOwnString(language) ?? en;

    public string? GetOwnString(SystemLanguage language) => language switch
    {
        SystemLanguage.English => en,
        SystemLanguage.Russian => ru,
        SystemLanguage.Spanish => es,
        SystemLanguage.German => de,
        SystemLanguage.French => fr,
        SystemLanguage.Portuguese => pt_br,
        _ => null,
    };
}

namespace Game.Screens.Main.Settings;

/// <summary>Buttons for all languages except the current one.</summary>
public sealed class SettingsLanguageSelector : OxaInnerView
{
    // Each name is in its own language, so that players can find theirs whatever the current language is.
    private readonly SettingsLanguageCell[] _languages =
    [
        new(SystemLanguage.English, "flag_en", "English"),
        new(SystemLanguage.Russian, "flag_ru", "Русский"),
        new(SystemLanguage.Spanish, "flag_es", "Español"),
        new(SystemLanguage.German, "flag_de", "Deutsch"),
        new(SystemLanguage.French, "flag_fr", "Français"),
        new(SystemLanguage.Portuguese, "flag_pt", "Português"),
    ];

    /// <summary>The flag and name of the current language, for the section's header.</summary>
    public IconLabel Selected { get; } = new(null, "", Style.Progress.In(Palette.Mist)) { Icon = { Place = Place.Square(80) } };

    [Inject] private ILocalizationService Localization { get; set; } = null!;

    protected override GameObject Layout() => new Row { Padding = (Space.M, 18), Gap = 18, Children = [.. _languages.Select(Nested)] };

    protected override void FillInternal(ViewContext context) => Subscribe(Localization.CurrentLanguage, current =>
    {
        var cell = Array.Find(_languages, cell => cell.Language == current);
        Selected.Icon.Key = cell?.LanguageFlag;
        Selected.Text = cell?.LanguageName ?? "";
    });
}

/*
 * Shows a flag and a name as one large button and passes a click to the localization service. The
 * cell does not change itself on a click: it reacts to CurrentLanguage, as do its siblings, so the
 * chosen one disappears and the previous one returns.
 */
namespace Game.Screens.Main.Settings;

/// <summary>A button that selects a language. Hidden while that language is the current one.</summary>
public sealed partial class SettingsLanguageCell(SystemLanguage language, string flag, string name) : OxaInnerView
{
    public SystemLanguage Language => language;
    public string LanguageFlag => flag;
    public string LanguageName => name;

    [Inject] private ILocalizationService Localization { get; set; } = null!;

    protected override GameObject Layout() => new KeyButton(ButtonType.Navigation, corner: 28)
    {
        Name = $"{language}",
        Place = Place.Grow().AtLeast(height: 196),
        HasShadow = false,
        Children =
        [
            new Icon(flag, 124) { Place = Place.TopCentre(4, 124, 124) },
            new Label(name, Style.Detail.OneLine.Centred) { Place = Place.Bottom(Space.S, 44, Space.XS) },
        ],
    };

    protected override void FillInternal(ViewContext context)
    {
        BindClick(this, () => Localization.SetLanguage(language));
        // Checked once per fill. A language missing from the supported list stays hidden even when
        // it is not the current one.
        var isSupported = LocalizationService.SUPPORTED.Contains(language);
        Subscribe(Localization.CurrentLanguage, current => Active = isSupported && current != language);
    }
}

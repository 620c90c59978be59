/*
 * Decides which language the game shows and remembers the choice. Initialize ties the service to
 * LocalizationUtils; once resources are loaded, OnResourceLoaded takes the stored language, or the
 * system's if none was stored. SetLanguage stores and applies a language, while Use only applies
 * it.
 */
namespace Game.Data.Localization;

/// <summary>Uses the system's language on the first start, and later the language that the player chose.</summary>
public sealed partial class LocalizationService(ResourceService resources)
    : ILocalizationService, IInitializable, IResourceDependency, IAutoPersistent
{
    public static readonly IReadOnlyList<SystemLanguage> SUPPORTED =
    [
        SystemLanguage.English, SystemLanguage.Russian, SystemLanguage.Spanish,
        SystemLanguage.German, SystemLanguage.French, SystemLanguage.Portuguese,
    ];

    private readonly ReactiveProperty<SystemLanguage> _language = new(SystemLanguage.English);
    private readonly PlayerPrefValue.Int _selectedLanguage = new("Bzl_Lang", (int)SystemLanguage.English);
    private readonly PlayerPrefValue.Bool _autoselected = new("BizlrkLangSelected", false);

    public ReadOnlyReactiveProperty<SystemLanguage> CurrentLanguage => _language;

    public void Initialize() => LocalizationUtils.Initialize(resources, this);

    public Task OnResourceLoaded()
    {
        var ofSystem = SystemLanguages.Of(Device.SystemCulture);
        if (_autoselected.GetValue())
        {
            // The stored number is not checked against SUPPORTED; for a language without a column
            // the table gives the English text.
            SetLanguage((SystemLanguage)_selectedLanguage.GetValue());
        }
        else if (Preferences.Loaded.IsCompleted)
        {
            _autoselected.SetValue(true);
            SetLanguage(ofSystem);
        }
        else
        {
            // Not stored, because the file may hold the player's own choice.
            Use(ofSystem);
        }

        return Task.CompletedTask;
    }

    public void SetLanguage(SystemLanguage language)
    {
        _selectedLanguage.SetValue((int)language);
        Use(language);
    }

    private void Use(SystemLanguage language)
    {
        // The table has to switch first: assigning _language notifies LocalizationUtils, whose
        // followers read their texts again at once and would otherwise get the old language.
        resources.Localization.Setup(language);
        _language.Value = language;
    }
}

namespace Game.Data.Localization;

/// <summary>Chooses the language of all texts.</summary>
public interface ILocalizationService : IService
{
    ReadOnlyReactiveProperty<SystemLanguage> CurrentLanguage { get; }

    void SetLanguage(SystemLanguage language);
}

namespace Game.Progression.People;

/// <summary>A drawn name, as the localization keys of its two parts.</summary>
public sealed record FullName(string NameId, string SurnameId) : ISnapshot
{
    public string LocalizedName => $"{LocalizationUtils.GetLocalizedString(NameId)} {LocalizationUtils.GetLocalizedString(SurnameId)}";
}

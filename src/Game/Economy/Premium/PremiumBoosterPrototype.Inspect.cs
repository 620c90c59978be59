namespace Game.Economy.Premium;

public sealed partial record PremiumBoosterPrototype : IGotReadOnlyName
{
    string IGotReadOnlyName.GetReadOnlyName() => LocalizationUtils.GetLocalizedString(Name);
}

namespace Game.Economy.Career;

public sealed partial record JobPrototype : IGotReadOnlyName
{
    string IGotReadOnlyName.GetReadOnlyName() =>
        $"{Key} : {LocalizationUtils.GetLocalizedString(Name)} (Health Decline: {HealthDeclineRate})";
}

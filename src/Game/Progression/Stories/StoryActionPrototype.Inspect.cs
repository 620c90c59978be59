namespace Game.Progression.Stories;

public sealed partial record StoryActionPrototype : IGotReadOnlyName, IDUVO_Options
{
    string IGotReadOnlyName.GetReadOnlyName() => ActionText == "" ? "New answer" : LocalizationUtils.GetLocalizedString(ActionText);

    List<string>? IDUVO_Options.GetOptions(string property) =>
        property == nameof(StoryUnlockTriggers) ? InspectedStories.Current.Triggers : null;
}

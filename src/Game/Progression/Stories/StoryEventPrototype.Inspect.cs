using static Tarnwick.Inspect.duvo;

namespace Game.Progression.Stories;

public sealed partial record StoryEventPrototype : IDUVO_Copy, IGotReadOnlyName
{
    string IGotReadOnlyName.GetReadOnlyName() => ID;

    object IDUVO_Copy.InspectCopy()
    {
        if (LocalizationUtils.HasKey(Description)) LocalizationUtils.GetLocalizedString(Description).DuvoLabel().WriteHint();
        return Edit_Record(this);
    }
}

using static Tarnwick.Inspect.duvo;

namespace Game.Progression.Stories;

public sealed partial record ConditionJsonPrototype : IDUVO_ListCopy
{
    private const int FieldWidth = 120;

    object IDUVO_ListCopy.InspectCopyInList(ref int edited, int index)
    {
        if (Condition is null) PageIcon.Warning.Draw("There is no such condition", defaultButtonSize);
        var kinds = DiFactory<IStoryCondition>.GetAll().Keys.ToList();
        var kind = kinds.IndexOf(Type);
        Select_Index(ref kind, kinds);
        var value = EditValue();
        return kind >= 0 && kinds[kind] != Type ? this with { Type = kinds[kind] } : value == Value ? this : this with { Value = value };
    }

    private string EditValue()
    {
        var value = Value ?? "";
        switch (Type)
        {
            case nameof(TriggerUnlocked):
                Select(ref value, InspectedStories.Current.Triggers);
                break;
            case nameof(StoryCompleted):
                Select(ref value, InspectedStories.Current.All.Select(static story => story.ID).ToList());
                break;
            case nameof(RespectReached) or nameof(LevelReached):
                long.TryParse(value, out var number);
                var before = number;
                (Type == nameof(LevelReached) ? "Min Level" : "Respect Above").DuvoLabel(80).Edit(ref number);
                return number == before ? value : $"{number}";
            default:
                Edit(ref value, FieldWidth);
                break;
        }

        return value;
    }
}

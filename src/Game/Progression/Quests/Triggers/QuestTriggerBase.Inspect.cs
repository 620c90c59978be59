/*
 * Gives triggers and their table rows readable names and draws a trigger's state, evaluating
 * CheckCondition on each Inspect call. A row's value is named only if it has text.
 */
using static Tarnwick.Inspect.duvo;

namespace Game.Progression.Quests.Triggers;

public abstract partial class QuestTriggerBase : IDUVO, IGotReadOnlyName
{
    public virtual string GetReadOnlyName() => GetType().Name;

    public virtual void Inspect()
    {
        $"Has Progression: {HasProgression}".DuvoLabel().Nl();
        $"Condition Met: {CheckCondition()}".DuvoLabel().Nl();
    }
}

public sealed partial record QuestTriggerPrototype : IGotReadOnlyName
{
    string IGotReadOnlyName.GetReadOnlyName() => TableValue.Text(Value) == "" ? Type : $"{Type} ({Value.GetNameForInspector()})";
}

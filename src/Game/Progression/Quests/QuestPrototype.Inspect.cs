/*
 * Labels a quest row by its id and trigger; derived records can override Describe.
 */
namespace Game.Progression.Quests;

public partial record QuestPrototype : IGotReadOnlyName
{
    string IGotReadOnlyName.GetReadOnlyName() => Describe();

    private protected virtual string Describe() => $"Id: {ID} Trigger: {Trigger.GetNameForInspector()}";
}

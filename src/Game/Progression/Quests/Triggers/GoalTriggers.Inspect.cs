/*
 * Names the respect and skill conditions by their data for an inspector; the skill trigger takes
 * its name from the record it holds.
 */
namespace Game.Progression.Quests.Triggers;

public sealed partial record RespectQuestTriggerData : IGotReadOnlyName
{
    string IGotReadOnlyName.GetReadOnlyName() => $"Type: {Type} Tier: {Tier}";
}

public sealed partial record SkillQuestTriggerData : IGotReadOnlyName
{
    string IGotReadOnlyName.GetReadOnlyName() => $"Id: {Id} Level: {Level}";
}

public sealed partial class SkillQuestTrigger
{
    public override string GetReadOnlyName() => _needed.GetNameForInspector();
}

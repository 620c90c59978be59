/*
 * Names job and rotation triggers by the job or level they require, for an inspector.
 */
using static Tarnwick.Inspect.duvo;

namespace Game.Progression.Quests.Triggers;

public sealed partial class JobTaken
{
    public override string GetReadOnlyName() => $"Job: {_jobId}";
}

public abstract partial class TutorialQuestsCompletedTrigger
{
    public override string GetReadOnlyName() => _levelRequirement > 0 ? $"Level >= {_levelRequirement}" : base.GetReadOnlyName();

    public override void Inspect()
    {
        base.Inspect();
        // Edits the field itself, so CheckCondition uses the new level from its next call.
        if (this is LongQuestCompletedLevelGate) "Target Level".DuvoLabel(100).Edit(ref _levelRequirement).Nl();
    }
}

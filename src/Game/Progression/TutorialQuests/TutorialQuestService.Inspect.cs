using static Tarnwick.Inspect.duvo;

namespace Game.Progression.TutorialQuests;

public sealed partial class TutorialQuestService : IDUVO
{
    private CollectionInspectorMeta QuestsMeta => field ??= CollectionInspectorMeta.Fixed("Quests");

    void IDUVO.Inspect()
    {
        if (_current is { State.Value: not QuestState.Claimed } current
            && "Claim Current Quest".DuvoLabel("Take its reward, even if it is not done").Click().Nl())
        {
            current.Complete();
            Claim(current);
        }

        $"Come back Claimed: {Find(RowIds.Tasks.ComeBackInTwoHours)?.State.Value == QuestState.Claimed}".DuvoLabel().Nl();
        $"GetComeBackIn2HoursClaimed: {IsClaimed(RowIds.Tasks.ComeBackInTwoHours)}".DuvoLabel().Nl();
        if (QuestsMeta.Edit_List(_quests).Nl()) _refreshRequired.OnNext(Unit.Default);
    }
}

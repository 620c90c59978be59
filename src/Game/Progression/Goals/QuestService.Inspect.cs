using static Tarnwick.Inspect.duvo;

namespace Game.Progression.Goals;

public partial class QuestService : IDUVO
{
    private CollectionInspectorMeta QuestsMeta => field ??= new("Quests", allowReordering: false, showAddButton: false);

    void IDUVO.Inspect()
    {
        var before = _quests.ConvertAll(quest => (Quest: quest, quest.Prototype));
        var isChanged = QuestsMeta.Edit_List(_quests).Nl();
        if (!QuestsMeta.IsAnyEntered)
        {
            InspectRefresh(QuestResetType.Ad);
            InspectRefresh(QuestResetType.Simple);
        }

        if (!isChanged) return;

        _quests.RemoveAll(static quest => quest is null);
        foreach (var (quest, prototype) in before)
        {
            // Removed goals must not go on counting, and loading takes no goal whose rewards it cannot pay.
            if (!_quests.Contains(quest)) quest.Reset();
            else if (quest.Prototype != prototype && !CanPay(quest.Prototype)) quest.Prototype = prototype;
        }

        Version.Value++;
    }

    private void InspectRefresh(QuestResetType type)
    {
        if ($"Refresh {type}".DuvoLabel().Click().Nl()) RefreshQuests(type);
    }
}

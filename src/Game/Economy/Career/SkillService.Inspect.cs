using static Tarnwick.Inspect.duvo;

namespace Game.Economy.Career;

public sealed partial class SkillService : IDUVO
{
    private CollectionInspectorMeta StatesMeta => field ??= new("Skill States", allowReordering: false, showAddButton: false);

    void IDUVO.Inspect()
    {
        var entered = StatesMeta.InspectedElement;
        if (!StatesMeta.Edit_List(_skillStates).Nl()) return;

        // IndexStates creates a new state for each skill that has lost its own.
        _skillStates.RemoveAll(static state => state is null);
        IndexStates();
        if (entered >= 0 && entered < _skillStates.Count) _skillUpdated.OnNext(_skillStates[entered].ID);
    }
}

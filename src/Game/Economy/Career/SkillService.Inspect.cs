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
        if (entered < 0 || entered >= _skillStates.Count) return;

        var edited = _skillStates[entered];
        if (Rows.TryGet(edited.ID, out var row)) edited.Level = Math.Min(edited.Level, row.ProtMaxSkill);
        _skillUpdated.OnNext(edited.ID);
    }
}

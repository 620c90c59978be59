/*
 * Decides whether a goal's requirement is met: none, the tier of an equipped respect item, or a
 * skill level. Init has to store the requirement first, since the texts and CheckCondition read
 * it. Bind then signals on purchases or skill updates, and CheckCondition reads the service's
 * current state when asked again.
 */
namespace Game.Progression.Quests.Triggers;

/// <summary>Always holds.</summary>
public sealed class EmptyQuestTrigger : QuestTriggerBase
{
    public override string Desc => "Empty Condition";

    public override bool CheckCondition() => true;

    /// <summary>
    /// The condition is constant, so there is no change to signal.
    /// </summary>
    public override Observable<Unit> Bind() => Observable.Never<Unit>();
}

/// <summary>The ladder of the respect shop and the tier on it that a goal needs.</summary>
public sealed partial record RespectQuestTriggerData(string Type, int Tier);

/// <summary>Holds from a tier of clothes, rides or houses on.</summary>
public sealed class RespectQuestTrigger(IShopService shop) : QuestTriggerBase
{
    private RespectBoosterType _type;
    private int _tier;

    public override string Desc => $"{Texts.UiRequirementLevel.Text} {_tier}";

    public override string Value => $"{_tier}";

    public override string Icon => _type switch
    {
        RespectBoosterType.realestate => "<sprite name=home>",
        RespectBoosterType.ride => "<sprite name=car>",
        RespectBoosterType.attire => "<sprite name=shirt>",
        _ => "",
    };

    public override void Init(object? value)
    {
        var data = (RespectQuestTriggerData)value!;
        _type = data.Type.ParseEnum<RespectBoosterType>();
        _tier = data.Tier;
    }

    /// <summary>
    /// With no booster equipped the left side is null and the comparison is false, whatever tier is
    /// needed.
    /// </summary>
    public override bool CheckCondition() => shop.GetEquippedBooster(_type)?.RBTier >= _tier;

    public override Observable<Unit> Bind() => shop.BoughtEvent.AsUnitObservable();
}

/// <summary>The skill and its level that a goal needs.</summary>
public sealed partial record SkillQuestTriggerData(string Id, int Level);

/// <summary>Holds from a level of a skill on.</summary>
public sealed partial class SkillQuestTrigger(ISkillService skills, ResourceService resources) : QuestTriggerBase
{
    private SkillQuestTriggerData _needed = null!;

    public override bool HasProgression => true;

    public override string Desc => LocalizationUtils.GetLocalizedString(resources.SkillsPrototype.Get(_needed.Id).Name);

    /// <summary>
    /// Caps the level at the requirement and counts a missing skill state as 0: if 5 is needed,
    /// level 7 shows 5/5 and no state shows 0/5.
    /// </summary>
    public override string Value => $"{Math.Min(_needed.Level, Level ?? 0)}/{_needed.Level}";

    public override string Icon => "<sprite name=bag>";

    private int? Level => skills.GetStateBy(_needed.Id)?.Level;

    public override void Init(object? value) => _needed = (SkillQuestTriggerData)value!;

    /// <summary>
    /// A null level, from a skill without state, fails this comparison.
    /// </summary>
    public override bool CheckCondition() => Level >= _needed.Level;

    public override Observable<Unit> Bind() => skills.OnSkillUpdated.AsUnitObservable();
}

using static Tarnwick.Inspect.duvo;

namespace Game.Monetization.CrossPromotion;

public abstract partial class ConditionBase : IDUVO_ListInspect
{
    public virtual void InspectInList(ref int edited, int index)
    {
        (CheckCondition() ? PageIcon.Done : PageIcon.Close).Draw(defaultButtonSize);
        GetType().ToDuvoStringType().DuvoLabel().Write();
    }
}

public sealed partial class TimeFromActivateCondition
{
    public override void InspectInList(ref int edited, int index)
    {
        base.InspectInList(ref edited, index);
        $"{TimePassed:0}/{Target}".DuvoLabel().Write();
        if (!CheckCondition() && "Skip".DuvoLabel().Click())
            crossPromo.Supplier.ActivateDateTime = lifeCycle.GameDateTime.AddSeconds(-Target);
    }
}

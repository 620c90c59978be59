namespace Game.Screens.Features.Investments;

public sealed partial class InvestGoalsTabView
{
    public override void Inspect()
    {
        var tab = Investments.CurrentTab;
        if (Investments.States.Count > 0 && "tab".DuvoLabel(90).Edit(ref tab, 0, Investments.States.Count - 1).Nl()) ShowSlot(tab);
        if (SelectedInvest is { } investment)
        {
            var rate = investment.InvestedRate;
            if ("Inv".DuvoLabel(90).Edit_Enum(ref rate).Nl()) ChooseStake(rate);
        }

        base.Inspect();
    }
}

namespace Game.Screens.Features.Investments;

public sealed partial class InvestGoalsTabView
{
    public override void Inspect()
    {
        var tab = Investments.CurrentTab;
        if (Investments.States.Count > 0 && "tab".DuvoLabel(90).Edit(ref tab, 0, Investments.States.Count - 1).Nl())
            _tabSwitch.SetTabAsync(tab, ShowSlot);
        if (SelectedInvest is { } investment)
        {
            var rate = (int)investment.InvestedRate;
            List<int> rates = [.. investment.Prototype.Invests.Select(terms => (int)terms.RiskRate)];
            if ("Inv".DuvoLabel(90).Edit_Enum<InvestRiskRate>(ref rate, rates).Nl()) ChooseStake((InvestRiskRate)rate);
        }

        base.Inspect();
    }
}

using static Tarnwick.Inspect.duvo;

namespace Game.Economy.Investments;

public sealed partial class InvestService : IDUVO
{
    void IDUVO.Inspect()
    {
        if (_states.Count == 0) return;

        if (_states[0].State == QuestState.Closed)
        {
            "Invest risk rate".DuvoLabel(120).Write();
            foreach (var rate in Enum.GetValues<InvestRiskRate>().Where(static rate => rate != InvestRiskRate.None))
            {
                if ($"{rate}".ToUpperInvariant().DuvoLabel().Click()) _states[0].InvestedRate = rate;
            }
        }

        foreach (var state in _states)
        {
            Nl();
            $"{state.StatType}: {state.State}, {state.InvestedRate}".DuvoLabel(Styles.ListLabel).Nl();
            if (state.State == QuestState.Closed && "Start".DuvoLabel().Click().Nl()) Start(state, state.InvestedRate);
            if (state.State == QuestState.Completed && "Claim".DuvoLabel().Click().Nl()) Claim(state);
            state.Nested_Inspect();
        }
    }
}

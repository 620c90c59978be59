using System.Collections;
using static Tarnwick.Inspect.duvo;

namespace Oxa.IsActiveInShop;

public sealed partial class ActiveInShopService : IDUVO, ISearchable
{
    private const double MostMinutes = 100 * 24 * 60;

    private double _minutesToSkip = 60;

    private EnterExitContext Sections => field ??= new();
    private CollectionInspectorMeta StatesMeta => field ??= CollectionInspectorMeta.Fixed("All States");

    IEnumerator ISearchable.SearchKeywordsEnumerator()
    {
        yield return "Premium Offers";
    }

    void IDUVO.Inspect()
    {
        using var context = Sections.StartContext();
        if (!Sections.IsAnyEntered)
        {
            "Minutes To Skip".DuvoLabel(140).Edit(ref _minutesToSkip, OxaInspectorUtils.FieldWidth);
            if (_minutesToSkip is not (> 0 and <= MostMinutes)) $"More than 0, at most {MostMinutes}".DuvoLabel().WriteWarning();
            else if ("Skip".DuvoLabel().Click()) SkipTime(TimeSpan.FromMinutes(_minutesToSkip));
            Nl();
        }

        StatesMeta.Enter_List([.. _states.Values]).Nl();
        if ("Debug Timed Offsers".DuvoLabel().IsEntered().Nl()) InspectTimedStates();
    }

    private void InspectTimedStates()
    {
        foreach (var state in _states.Values.OfType<TimedProductState>())
        {
            (state.IsOnSale ? PageIcon.Active : PageIcon.InActive).Draw(state.IsOnSale ? "On sale" : "Not on sale", defaultButtonSize);
            state.Prototype.ID.DuvoLabel().Nl();
        }
    }
}

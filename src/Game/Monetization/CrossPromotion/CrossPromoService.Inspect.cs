using static Tarnwick.Inspect.duvo;

namespace Game.Monetization.CrossPromotion;

using Icon = Tarnwick.Inspect.Icon;

public sealed partial class CrossPromoService : IDUVO
{
    private const string TestLinkId = "bizlark_1";

    private EnterExitContext Sections => field ??= new();
    private CollectionInspectorMeta CompletedMeta => field ??= new("Completed Games");
    private CollectionInspectorMeta DisplayedMeta => field ??= new("Displayed Games");

    void IDUVO.Inspect()
    {
        using var context = Sections.StartContext();
        if (!Sections.IsAnyEntered)
        {
            if ("Reset Service".DuvoLabel().Click().Nl()) LoadDefaults();
            if (Supplier.ActiveSupplier is not { } offer) "No Current Supplier".DuvoLabel().WriteWarning();
            else if ("Force Show Current".DuvoLabel().Click()) Show(offer);
            Nl();
        }

        if ("Dynamic Data".DuvoLabel().IsEntered().Nl())
        {
            Supplier.Nested_Inspect().Nl();
            Receiver.Nested_Inspect().Nl();
        }

        "Static Data".DuvoLabel().Enter_Inspect(_staticData).Nl();
        if (!Sections.IsAnyEntered && "Init receiver".DuvoLabel().Click().Nl())
            InitializeReceiver(TestLinkId, CrossPromo.Receiver.Status.Pending, analyticSent: false);
        InspectGames(CompletedMeta, _completedGames);
        InspectGames(DisplayedMeta, _displayedGames);
    }

    private void InspectGames(CollectionInspectorMeta meta, List<string> games)
    {
        meta.Enter_List(games);
        if (!Sections.IsAnyEntered && games.Count > 0 && Icon.Clear.Click($"Clear {meta.Label}")) games.Clear();
        Nl();
    }
}

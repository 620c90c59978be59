using static Tarnwick.Inspect.duvo;

namespace Game.Monetization.CrossPromotion;

public sealed partial class CrossPromoService : IDUVO
{
    private const string TestLinkId = "bizlark_1";

    private EnterExitContext Sections => field ??= new();

    void IDUVO.Inspect()
    {
        using var context = Sections.StartContext();
        if (!Sections.IsAnyEntered)
        {
            if ("Reset Service".DuvoLabel("Offer all other games anew").Click().Nl()) LoadDefaults();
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
        if (!Sections.IsAnyEntered && "Init receiver".DuvoLabel("As if another game had sent the player here").Click().Nl())
            InitializeReceiver(TestLinkId, CrossPromo.Receiver.Status.Pending, analyticSent: false);
        InspectGames("Completed Games", _completedGames);
        InspectGames("Displayed Games", _displayedGames);
    }

    private void InspectGames(string name, List<string> games)
    {
        var isEntered = name.DuvoLabel().IsEntered();
        if (!Sections.IsAnyEntered && games.Count > 0 && PageIcon.Clear.Click($"Clear {name}")) games.Clear();
        Nl();
        if (isEntered) name.DuvoLabel().Edit_List(games).Nl();
    }
}

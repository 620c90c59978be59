using static Tarnwick.Inspect.duvo;

namespace Game.Monetization.Products;

public sealed partial class IAPService : IDUVO
{
    private EnterExitContext Sections => field ??= new();

    void IDUVO.Inspect()
    {
        using var context = Sections.StartContext();
        if (!"Purchased".DuvoLabel().IsEntered().Nl()) return;

        "Bought products".DuvoLabel().Edit_List(_boughtProduct).Nl();
        if ("Send Event".DuvoLabel("Tell the game that something was bought").Click().Nl()) _bought.OnNext("");
    }
}

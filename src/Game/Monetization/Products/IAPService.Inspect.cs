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
        if ("Send Event".DuvoLabel().Click().Nl()) _bought.OnNext("");
    }
}

using static Tarnwick.Inspect.duvo;

namespace Game.Monetization.Products;

public sealed partial class IAPService : IDUVO
{
    private EnterExitContext Sections => field ??= new();
    private CollectionInspectorMeta BoughtMeta => field ??= new("Bought products");

    void IDUVO.Inspect()
    {
        using var context = Sections.StartContext();
        if (!"Purchased".DuvoLabel().IsEntered().Nl()) return;

        BoughtMeta.Edit_List(_boughtProduct).Nl();
        if ("Send Event".DuvoLabel().Click().Nl()) _bought.OnNext("");
    }
}

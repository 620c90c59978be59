namespace Game.Screens.Features.PremiumDecor;

public sealed partial class FlareController : IDUVO, IGotReadOnlyName
{
    string IGotReadOnlyName.GetReadOnlyName() => ParentProduct is null ? "Flare" : $"Flare for {ParentProduct.Id}";

    void IDUVO.Inspect()
    {
        if (_manager is not null && "Play".DuvoLabel().Click().Nl()) PlayAnimation(_manager);
        if (ParentProduct is not null)
        {
            $"Parent: {ParentProduct.Id}".DuvoLabel().Nl();
            return;
        }

        var parent = ParentProduct;
        var products = World.Current.Root.GetAllInChildren<PremiumProductView>(includeInactive: true);
        if ("Parent".DuvoLabel(90).Select(ref parent, products).Nl()) ParentProduct = parent;
    }
}

namespace Game.Screens.Features.PremiumDecor;

public sealed partial class FlareController : IDUVO, IGotReadOnlyName
{
    string IGotReadOnlyName.GetReadOnlyName() => ParentProduct is null ? "Flare" : $"Flare for {ParentProduct.Id}";

    void IDUVO.Inspect()
    {
        if (_manager is not null && "Play".DuvoLabel().Click().Nl()) PlayAnimation(_manager);
        $"Parent: {ParentProduct?.Id ?? "None"}".DuvoLabel().Nl();
    }
}

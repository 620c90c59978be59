namespace Game.Monetization.Products;

public partial record IAPProductPrototype : IDUVO, IGotReadOnlyName
{
    string IGotReadOnlyName.GetReadOnlyName() => $"{ID}: {Name}";

    void IDUVO.Inspect()
    {
        $"ID: {ID}".DuvoLabel().Nl();
        $"Sprite Key: {Key}".DuvoLabel().Nl();
        $"Permanent: {Permanent}".DuvoLabel().Nl();
        $"StoreId: {StoreId}".DuvoLabel().Nl();
    }
}

namespace Game.Monetization.Ads;

public sealed partial class MediationAdImplementation : IDUVO, INeedAttention
{
    private CollectionInspectorMeta EventsMeta => field ??= new("Events");

    string? INeedAttention.NeedAttention() => null;

    void IDUVO.Inspect()
    {
        if (!EventsMeta.IsAnyEntered) $"Is Ready: {IsReady}".DuvoLabel().Nl();
        EventsMeta.Edit_List(_events).Nl();
    }
}

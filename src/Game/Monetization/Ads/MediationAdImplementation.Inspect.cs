namespace Game.Monetization.Ads;

public sealed partial class MediationAdImplementation : IDUVO
{
    private CollectionInspectorMeta EventsMeta => field ??= new("Events");

    void IDUVO.Inspect()
    {
        if (!EventsMeta.IsAnyEntered) $"Is Ready: {IsReady}".DuvoLabel().Nl();
        EventsMeta.Edit_List(_events).Nl();
    }
}

namespace Game.Monetization.Ads;

public sealed partial class MediationAdImplementation : IDUVO, INeedAttention
{
    string? INeedAttention.NeedAttention() => null;

    void IDUVO.Inspect()
    {
        $"Is Ready: {IsReady}".DuvoLabel().Nl();
        "Events".DuvoLabel().Edit_List(_events).Nl();
    }
}

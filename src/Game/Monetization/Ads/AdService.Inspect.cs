namespace Game.Monetization.Ads;

public sealed partial class AdService : IDUVO
{
    void IDUVO.Inspect()
    {
        "Video State".DuvoLabel().Edit_Enum(ref _state).Nl();
        _adapter?.Nested_Inspect();
    }
}

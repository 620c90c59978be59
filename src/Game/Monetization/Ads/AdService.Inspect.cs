namespace Game.Monetization.Ads;

public sealed partial class AdService : IDUVO
{
    void IDUVO.Inspect()
    {
        // Without a request there is nothing that could play or end, and no later video would start.
        if (_request is null) $"Video State: {_state.GetNameForInspector()}".DuvoLabel().Nl();
        else "Video State".DuvoLabel().Edit_Enum(ref _state).Nl();
        _adapter?.Nested_Inspect();
    }
}

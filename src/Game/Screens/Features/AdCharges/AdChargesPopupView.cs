namespace Game.Screens.Features.AdCharges;

/// <summary>Explains the video counter. Shown while too few videos are missing for a refill.</summary>
public sealed class AdChargesPopupView : ChargesPopup
{
    public override ViewType Type => ViewType.AdChargesPopupView;
}

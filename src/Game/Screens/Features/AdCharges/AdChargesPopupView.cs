namespace Game.Screens.Features.AdCharges;

/// <summary>Explains the counter of videos while a refill would not fit into it.</summary>
public sealed class AdChargesPopupView : ChargesPopup
{
    public override ViewType Type => ViewType.AdChargesPopupView;

    protected override string NotFullDescription => Texts.AdcounterNotfullDesc.F(CountText, TimeText);
}

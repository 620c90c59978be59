namespace Game.Screens.Features.CrossPromotion;

partial class CrossPromoReceiverView
{
    /// <summary>Asks for the window of an incoming link.</summary>
    public sealed class Data(CrossPromo.Receiver.DynamicData? crossPromo = null) : ViewShowRequest
    {
        public CrossPromo.Receiver.DynamicData? CrossPromo => crossPromo;
        public override ViewType ViewType => ViewType.CrossPromoReceiverView;
    }
}

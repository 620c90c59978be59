namespace Game.Screens.Features.CrossPromotion;

partial class CrossPromoReceiverView
{
    /// <summary>Opens the window of a deep link from another game.</summary>
    public sealed class Data(CrossPromo.Receiver.DynamicData? crossPromo = null) : ViewShowRequest
    {
        public CrossPromo.Receiver.DynamicData? CrossPromo => crossPromo;
        public override ViewType ViewType => ViewType.CrossPromoReceiverView;
    }
}

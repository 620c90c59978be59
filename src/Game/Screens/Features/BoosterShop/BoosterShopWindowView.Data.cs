namespace Game.Screens.Features.BoosterShop;

partial class BoosterShopWindowView
{
    /// <summary>Opens the booster shop on the tab of health or of happiness.</summary>
    public sealed class Data(BoosterType boosterType) : ViewShowRequest
    {
        public BoosterType BoosterType => boosterType;

        public override ViewType ViewType => ViewType.BoosterShopWindowView;

        public override bool IsFullScreenView { get; set; } = true;
    }
}

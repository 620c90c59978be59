namespace Game.Screens.Features.PremiumShop;

partial class PremiumShopWindowView
{
    /// <summary>Opens the premium shop on the given tab, by default on the last one shown.</summary>
    public sealed class Data(PremiumShopWindowViewTab tab = PremiumShopWindowViewTab.Unselected) : ViewShowRequest
    {
        public PremiumShopWindowViewTab Tab => tab;

        public override ViewType ViewType => ViewType.PremiumShopWindowView;

        public override bool IsFullScreenView { get; set; } = true;
    }
}

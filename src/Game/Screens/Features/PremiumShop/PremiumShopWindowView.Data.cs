namespace Game.Screens.Features.PremiumShop;

partial class PremiumShopWindowView
{
    /// <summary>Opens the premium shop on a tab, or on the one that it remembers.</summary>
    public sealed class Data(PremiumShopWindowViewTab tab = PremiumShopWindowViewTab.Unselected) : ViewShowRequest
    {
        public PremiumShopWindowViewTab Tab => tab;

        public override ViewType ViewType => ViewType.PremiumShopWindowView;

        public override bool IsFullScreenView { get; set; } = true;
    }
}

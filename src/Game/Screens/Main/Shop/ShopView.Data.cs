namespace Game.Screens.Main.Shop;

partial class ShopView
{
    /// <summary>Opens the respect shop.</summary>
    public sealed class Data : ViewShowRequest
    {
        public override ViewType ViewType => ViewType.ShopWindowView;
        public override bool IsFullScreenView { get; set; } = true;
        public override bool InitiatedByPlayerInput { get; set; } = true;
    }
}

namespace Game.Screens.Features.CrossPromotion;

partial class CrossPromoSupplierView
{
    /// <summary>Opens the window that offers another game.</summary>
    public sealed class Data : ViewShowRequest
    {
        public override ViewType ViewType => ViewType.CrossPromoSupplierView;

        public required CrossPromo.Supplier.DynamicInfo Supplier { get; init; }
    }
}

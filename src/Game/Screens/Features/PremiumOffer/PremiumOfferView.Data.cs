/*
 * Carries a timed offer to the popup, whose FillInternal reads Product from it.
 */
namespace Game.Screens.Features.PremiumOffer;

partial class PremiumOfferView
{
    /// <summary>Opens the popup of one timed offer.</summary>
    public sealed class Data : PopUpViewShowRequest
    {
        public override ViewType ViewType => ViewType.PremiumOfferWindowView;

        public required TimedProductState Product { get; init; }

        /// <summary>
        /// Compares the product as well, so requests for two different offers do not count as
        /// repeats.
        /// </summary>
        public override bool Repeats(ViewData other) => other is Data request && request.Product == Product;
    }
}

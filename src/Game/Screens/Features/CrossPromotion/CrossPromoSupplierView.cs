/*
 * Fills the two reward rows from the supplier's offer and handles the two ways out. Declining
 * completes the offer and then closes the window, while accepting closes it and then activates the
 * promotion. Texts come from the offer's prototype, and pictures from a separate set found by the
 * offer's id.
 */
namespace Game.Screens.Features.CrossPromotion;

/// <summary>Offers another game, with a reward for installing it and one for an achievement in it.</summary>
public sealed partial class CrossPromoSupplierView : TypedView
{
    public override ViewType Type => ViewType.CrossPromoSupplierView;

    [Inject] private ICrossPromoService CrossPromotion { get; set; } = null!;
    [Inject] private ResourceService Resources { get; set; } = null!;

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        BindClick(_frame.CloseButton, Decline);
        BindClick(_linkButton, Accept);
        context.OnFinished.Add(() => _drone.Play("start", "idle", fromSetupPose: true));
        // The buttons are bound before this check, so the window can still be closed when there is
        // no offer to show.
        if (data is not Data request || TwLog.IfNull(request.Supplier, nameof(CrossPromoSupplierView))) return;

        var offer = request.Supplier;
        _install.Amount.Text = AmountOf(offer, 0);
        _achieve.Amount.Text = AmountOf(offer, 1);
        _achieve.Title.Words = new LocalizationConst(offer.Prototype.AchieveTitleId);
        _achieve.Detail.Words = new LocalizationConst(offer.Prototype.AchieveTargetId);
        _install.Detail.Text = offer.Prototype.GameName;
        ShowPictures(offer.Prototype.Id);
    }

    /// <summary>
    /// Reward 0 is for installing and reward 1 for the achievement. A missing entry or one without
    /// info gives an empty text, so an offer with a single reward leaves the second amount blank.
    /// </summary>
    private static string AmountOf(CrossPromo.Supplier.DynamicInfo offer, int index) =>
        offer.Rewards.ElementAtOrDefault(index)?.Reward.Info is { } info ? info.Value.ToShortOxaString() : "";

    // The click is ignored while the window closes: otherwise Decline could follow Accept and complete the accepted offer.
    private void Decline()
    {
        if (!IsOnTop) return;
        CrossPromotion.Supplier.Complete();
        TryCloseView();
    }

    private void Accept()
    {
        ForceCloseView();
        CrossPromotion.ActivateCrossPromo();
    }

    private void ShowPictures(string offerId)
    {
        new CrossPromoSO(Resources.CrossPromoSprites.Data).TryGet(offerId, out var set);
        // Without a set the rows keep the default icons from the layout, and the texts already
        // filled stay.
        if (set is null)
        {
            Log.Error($"Set for {offerId} is null");
            return;
        }

        _install.Picture.Key = set.GameIcon;
        _install.Currency.Key = set.InstallCurrencyIcon;
        _achieve.Picture.Key = set.AchieveTargetIcon;
        _achieve.Currency.Key = set.AchieveRewardCurrencyIcon;
    }
}

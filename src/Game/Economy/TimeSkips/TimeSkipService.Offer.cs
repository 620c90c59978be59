using Game.Screens.Features.TimeSkip;

namespace Game.Economy.TimeSkips;

public sealed partial class TimeSkipService
{
    private bool _offerShown;
    private bool _askedBefore;

    [Inject] private IViewService Views { get; set; } = null!;

    // The doctor must not cover a popup that the player has opened on the main screen, such as the question whether to leave.
    private bool IsPlayerBusy =>
        Views.AnySoftDelayTokensActive || Views.LatestTopVisibleView.CurrentValue != ViewType.MainMenuWindowView;

    private bool IsShortOfMoney => Money.Money.Value
        <= Income.IncomePerInterval.CurrentValue * resources.Get(Const.Settings.TimeSkip.AutoShowConditions.MoneyBelowIncomePerCycle);

    private bool HasChargesToSpare =>
        Charges.ChargesLeft(Const.Settings.Ads.Charge) >= resources.Get(Const.Settings.TimeSkip.AutoShowConditions.AdChargesAbove);

    private bool IsStuck => !Jobs.SkillUgradePossible()
        && (Jobs.InsufficientMoneyForSkillUpgrade() || (Jobs.InsufficientRespectForNextJob() && !Shop.CanAffordAnyBooster()));

    public bool TryAutoShowTimeSkipOffer()
    {
        // Skips the first call after a start, so that the offer does not compete with the welcome-back window.
        var isFirstAsk = !_askedBefore;
        _askedBefore = true;
        if (_offerShown || isFirstAsk || IsPlayerBusy) return false;
        if (!HasChargesToSpare || !IsShortOfMoney || !TimeTravelViewEnabled || !Tutorials.IsFinished(RowIds.Tutorials.Opening) || !IsStuck)
            return false;

        _offerShown = true;
        Views.QueuePopup<BackToTheFuturePopupView.Data>();
        return true;
    }
}

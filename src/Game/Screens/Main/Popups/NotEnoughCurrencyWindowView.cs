using Game.Screens.Features.Goals;
using Game.Screens.Features.PremiumShop;

namespace Game.Screens.Main.Popups;

/// <summary>Shown when coins or crystals are missing for a purchase, with links to windows where the player can get more.</summary>
public sealed partial class NotEnoughCurrencyWindowView : TypedViewWithCloseButton
{
    public override ViewType Type => ViewType.NotEnoughCurrencyWindowView;

    protected override Button CloseButton => _okButton;

    [Inject] private IMoneyService Money { get; set; } = null!;
    [Inject] private IPlayerService Player { get; set; } = null!;

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        HoldPopups("Not Enough Cash Popup");
        if (data is not Data lack) return;

        var isPremium = lack.CurrencyType == CurrencyType.Premium;
        _frame.TitleWords = isPremium ? Texts.UiNocrystalsTitle : Texts.UiNomoneyTitle;
        _frame.Host = (isPremium ? PopupHost.CryingCrystals : PopupHost.Crying).For(Player.Gender);
        _viewMoney.Active = !isPremium;
        _viewPremium.Active = isPremium;
        _shopButton.Active = isPremium;
        if (!isPremium) _viewMoney.Fill(lack.Count);

        // During a tutorial there are no links, because they would lead away from its next step.
        _links.Active = lack.HasLinks && Money.AddCryptalsEnabled.CurrentValue && !Tutorials.TutorialIsRun;
        // clearStack also closes the popups below: one of them could hold a hard delay token, and then the goals window cannot be closed.
        BindClick(_questButton, () => LeaveFor(new QuestWindowView.Data(), clearStack: true));
        BindClick(_shopButton, () => LeaveFor(new PremiumShopWindowView.Data(PremiumShopWindowViewTab.IAP)));
        var offers = isPremium ? PremiumShopWindowViewTab.Discount : PremiumShopWindowViewTab.Coins;
        BindClick(_offerButton, () => LeaveFor(new PremiumShopWindowView.Data(offers)));
    }

    private void LeaveFor(ViewShowRequest window, bool clearStack = false)
    {
        if (!CanCloseView()) return;
        ForceCloseView();
        ViewService.Show(window, clearStack);
    }
}

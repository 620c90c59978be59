using Game.Screens.Features.Goals;
using Game.Screens.Features.PremiumShop;

namespace Game.Screens.Main.Popups;

/// <summary>Tells that coins or crystals are short, and shows the ways to more of them.</summary>
public sealed partial class NotEnoughCurrencyWindowView : TypedViewWithCloseButton
{
    public override ViewType Type => ViewType.NotEnoughCurrencyWindowView;

    protected override Button CloseButton => _okButton;

    [Inject] private IMoneyService Money { get; set; } = null!;

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        HoldPopups("Not Enough Cash Popup");
        if (data is not Data lack) return;

        var isPremium = lack.CurrencyType == CurrencyType.Premium;
        _frame.TitleWords = isPremium ? Texts.UiNocrystalsTitle : Texts.UiNomoneyTitle;
        _frame.Host = isPremium ? PopupHost.CryingCrystals : PopupHost.Crying;
        (_viewMoney.Active, _viewPremium.Active, _shopButton.Active) = (!isPremium, isPremium, isPremium);
        if (!isPremium) _viewMoney.Fill(lack.Count);

        // Aunt Hilda's first lessons keep the player on their path.
        _waysOut.Active = Money.AddCryptalsEnabled.Value && !Tutorials.TutorialIsRun;
        // The goals cannot be left while popups are held, as they would be by a dialog that stayed open below.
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

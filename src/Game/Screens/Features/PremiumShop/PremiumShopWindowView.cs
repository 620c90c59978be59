using Game.Screens.Main.MainMenu;

namespace Game.Screens.Features.PremiumShop;

/// <summary>The premium shop. It switches between its four tabs, which do the rest, and remembers the last one shown.</summary>
public sealed partial class PremiumShopWindowView : SecondaryScreen
{
    private PremiumShopWindowViewTab _currentTab;

    public override ViewType Type => ViewType.PremiumShopWindowView;

    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;
    [Inject] private IPremiumShopService PremiumShop { get; set; } = null!;

    public void SetTab(PremiumShopWindowViewTab tab, bool animate)
    {
        if (tab == _currentTab) return;
        if (animate) _tabTransition.SetObscure(Switch);
        else Switch();

        void Switch()
        {
            _currentTab = tab;
            SetLateUpdateDirty();
        }
    }

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        Subscribe(PremiumShop.BoughtEvent, () => _boosterAlert.Check(AlertType.PremShopAlert), andInvoke: true);
        Subscribe(LifeCycle.SecondTick, () => _offerAlert.Check(AlertType.OfferTabAlert), andInvoke: true);
        BindTab(PremiumShopWindowViewTab.Stuff, _stuffTab, _stuffShopContentView);
        BindTab(PremiumShopWindowViewTab.Coins, _coinTab, _coinsShopContentView);
        BindTab(PremiumShopWindowViewTab.IAP, _iapTab, _iapShopContentView);
        BindTab(PremiumShopWindowViewTab.Discount, _discountTab, _discountShopContentView);
        var tab = data is Data { Tab: not PremiumShopWindowViewTab.Unselected } request ? request.Tab : PremiumShop.CurrentTab;
        SetTab(tab, animate: false);
    }

    protected override void ForceCloseView()
    {
        PremiumShop.CurrentTab = _currentTab;
        base.ForceCloseView();
    }

    private void BindTab(PremiumShopWindowViewTab tab, Tab toggle, OxaInnerView content)
    {
        BindClick(toggle, () => SetTab(tab, animate: true));
        Collector.Add(Disposable.Create(content.ClearCollectors));
        LateUpdateReaction(() =>
        {
            toggle.Change(tab == _currentTab);
            content.Active = tab == _currentTab;
            if (!content.Active) return;
            content.Fill(ViewContextCurrent);
            StartRoutine(ViewContextCurrent.WaitDelayTokensCoroutine(() => _tabTransition.Reveal()));
        });
    }
}

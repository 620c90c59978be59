using Game.Screens.Main.TopBars;

namespace Game.Screens.Features.PremiumShop;

partial class PremiumShopWindowView
{
    private readonly StuffShopContentView _stuffShopContentView = new() { Active = false };
    private readonly CoinsShopContentView _coinsShopContentView = new() { Active = false };
    private readonly IapShopContentView _iapShopContentView = new() { Active = false };
    private readonly DiscountShopContentView _discountShopContentView = new() { Active = false };
    private readonly BlurTransitionSimple _tabTransition = new() { Place = Place.Fill.Floating() };
    private readonly AlertView _boosterAlert = new() { Name = "StuffAlert" }, _offerAlert = new();
    private Tab _stuffTab = null!, _coinTab = null!, _iapTab = null!, _discountTab = null!;

    protected override GameObject Layout() => new WindowFrame(Texts.UiPremiumTitle)
    {
        TopBar = Nested(new TopCommonView()),
        Content = { Padding = new Insets(Bottom: -Space.Window - Radius.Card) },
        Children =
        [
            new Tabs(
                _stuffTab = new Tab(Texts.UiPremiumStuff) { Name = "StuffTab", FollowsClicks = false, Children = [_boosterAlert] },
                _coinTab = new Tab(Texts.UiPremiumCoins) { Name = "CoinsTab", FollowsClicks = false },
                _iapTab = new Tab(Texts.UiPremiumCrystals) { Name = "CrystalsTab", FollowsClicks = false },
                _discountTab = new Tab(Texts.UiPremiumDeals) { Name = "DealsTab", FollowsClicks = false, Children = [_offerAlert] })
            {
                Page = { Padding = new Insets(20, Space.XS, 20, Radius.Card) },
                Children = [_stuffShopContentView, _coinsShopContentView, _iapShopContentView, _discountShopContentView, _tabTransition],
            },
        ],
    };
}

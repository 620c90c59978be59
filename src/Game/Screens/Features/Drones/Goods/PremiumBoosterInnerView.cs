using Game.Screens.Features.PremiumShop;
using Game.Screens.Main.Popups;

namespace Game.Screens.Features.Drones.Goods;

/// <summary>A premium item at a discount.</summary>
public sealed class PremiumBoosterInnerView() : DroneInnerView(DroneOfferType.PremiumBooster)
{
    private PremiumBoosterPrototype _item = null!;

    [Inject] private IPremiumShopService PremiumShop { get; set; } = null!;
    [Inject] private IOxaSpriteService Sprites { get; set; } = null!;

    private double Discount => Resources.Get(Const.Settings.DronePremiumDiscount);

    protected override void Show(string rewardId)
    {
        _item = Resources.PremiumBoosterPrototype.Get(rewardId);
        Header = new LocalizationConst(_item.Name);
        Sprites.SetSprite(Picture, _item).Forget();
        Describe(new LocalizationConst(_item.Desc), _item.DescribeEffect());
        BuyButton.Kind = ButtonType.Discount;
        BuyButton.IsCostly = true;
        BuyButton.Icon = "crystal";
        BuyButton.OldPrice = _item.Cost.ToShortOxaString();
        BuyButton.Text = _item.CostAt(Discount).ToShortOxaString();
        BuyButton.Discount = $"-{(Discount * 100).RoundDown()}%";
        KeepOnOffer();
    }

    protected override void Take()
    {
        if (PremiumShop.IsBuyPossible(_item, Discount))
        {
            PremiumShop.Buy(_item, Discount);
            Claim();
        }
        else ViewService.Show(new NotEnoughCurrencyWindowView.Data(CurrencyType.Premium, _item.Cost));
    }
}

using Game.Screens.Features.PremiumShop;
using Game.Screens.Main.Popups;

namespace Game.Screens.Features.Drones.Goods;

/// <summary>A premium thing at a discount.</summary>
public sealed class PremiumBoosterInnerView() : DroneInnerView(DroneOfferType.PremiumBooster)
{
    private PremiumBoosterPrototype _thing = null!;

    [Inject] private IPremiumShopService PremiumShop { get; set; } = null!;
    [Inject] private IOxaSpriteService Sprites { get; set; } = null!;

    private double Discount => Resources.Get(Const.Settings.DronePremiumDiscount);

    protected override void Show(string rewardId)
    {
        _thing = Resources.PremiumBoosterPrototype.Get(rewardId);
        Header = new LocalizationConst(_thing.Name);
        Sprites.SetSprite(Picture, _thing).Forget();
        Describe(new LocalizationConst(_thing.Desc), _thing.DescribeEffect());
        (BuyButton.Kind, BuyButton.Icon) = (ButtonType.Discount, "crystal");
        (BuyButton.OldPrice, BuyButton.Text) = (_thing.Cost.ToShortOxaString(), _thing.CostAt(Discount).ToShortOxaString());
        BuyButton.Discount = $"-{(int)((decimal)Discount * 100)}%";
        KeepOnOffer();
    }

    protected override void Take()
    {
        if (PremiumShop.IsBuyPossible(_thing, Discount))
        {
            PremiumShop.Buy(_thing, Discount);
            Claim();
        }
        else ViewService.Show(new NotEnoughCurrencyWindowView.Data(CurrencyType.Premium, _thing.Cost));
    }
}

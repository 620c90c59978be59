using Game.Screens.Features.BoosterShop;

namespace Game.Screens.Features.Drones.Goods;

/// <summary>A free health or happiness booster.</summary>
public sealed class StatInnerView() : DroneInnerView(DroneOfferType.HealthBooster, DroneOfferType.HappinessBooster)
{
    private BoosterPrototype _booster = null!;

    [Inject] private StatBoosterShop Shop { get; set; } = null!;
    [Inject] private IPlayerService Player { get; set; } = null!;

    protected override void Show(string rewardId)
    {
        _booster = Resources.BoosterPrototype.Get(rewardId);
        Header = new LocalizationConst(_booster.Name);
        Picture.Key = _booster.Type == BoosterType.Happiness ? "boosters/happiness_bought" : "boosters/health_bought";
        var time = $"{Const.RichSprites.Time} {_booster.WorkingInterval.ToOxaString()}";
        Describe(new LocalizationConst($"{_booster.ID}.desc"), $"{_booster.Describe(Player)}   {time}");
    }

    protected override void Take()
    {
        Shop.Grant(_booster);
        Claim();
    }
}

/// <summary>A free income multiplier for a few minutes.</summary>
public sealed class MoneyBoosterInnerView() : DroneInnerView(DroneOfferType.MoneyBooster)
{
    private IReward _reward = null!;

    [Inject] private DroneGifts Gifts { get; set; } = null!;

    protected override void Show(string rewardId)
    {
        _reward = Gifts.CreateMoneyBooster();
        Header = Texts.UiPopupDronemoneytimeHeader;
        Picture.Key = "coin_up";
        var factor = Const.RichSprites.Coin.UP.XmlTag + $" {_reward.Info?.Name}".Font("fat").Colored(Palette.Best);
        var time = Gifts.MoneyBoosterTime.ToOxaString(showZeroNum: true).Replace(' ', '\u00a0');
        Description.Style = Style.Lead.Centred;
        Description.Text = Texts.UiPopupDronemoneytimeBody.F(factor, time);
    }

    protected override void Take()
    {
        _reward.Apply(RewardSource.Drone, 1);
        Claim();
    }
}

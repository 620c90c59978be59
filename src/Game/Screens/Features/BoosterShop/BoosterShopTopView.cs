using Game.Screens.Features.AdCharges;
using Game.Screens.Main.TopBars;
using Game.Screens.Main.TopBars.Counters;

namespace Game.Screens.Features.BoosterShop;

/// <summary>The top of the booster shop: the player's coins and videos, and the stat that the boosters of the current tab raise.</summary>
public sealed class BoosterShopTopView : OxaInnerView
{
    private const float Top = 24;
    private const float MeterLeft = 300;

    private readonly Counter _coins = new("coin", Palette.Money) { Name = "Coins", Place = Place.TopLeft(38, Top, 214, Counter.Height) };
    private readonly StatMeter _health = Meter(CohortType.health);
    private readonly StatMeter _happiness = Meter(CohortType.happiness);

    public BoosterType Stat
    {
        set
        {
            _health.Active = value == BoosterType.Health;
            _happiness.Active = !_health.Active;
        }
    }

    protected override GameObject Layout()
    {
        var coins = new CurrencyFlyAnimationWithText(OxaStatType.Money, _coins.Icon, _coins.Amount) { Place = _coins.Icon.Place };
        _coins.GameObject.AddChild(Nested(coins));
        var videos = Nested(new AdChargeView { Place = TopBarView.AdChargesPlace });
        return new("TopBar") { Children = [_coins, _health, _happiness, FlightsTo(_health), FlightsTo(_happiness), videos] };
    }

    protected override void FillInternal(ViewContext context) { }

    private static StatMeter Meter(CohortType stat) =>
        new(stat, isWide: true) { Place = Place.TopLeft(MeterLeft, Top, StatMeter.Width, Counter.Height) };

    private CurrencyFlyAnimationForHealthHappiness FlightsTo(StatMeter meter) =>
        Nested(new CurrencyFlyAnimationForHealthHappiness(meter) { Place = Place.TopLeft(MeterLeft, Top, 58, Counter.Height) });
}

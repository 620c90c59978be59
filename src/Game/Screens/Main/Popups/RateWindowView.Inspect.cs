namespace Game.Screens.Main.Popups;

public sealed partial class RateWindowView
{
    [Inject] private IMoneyService Money { get; set; } = null!;

    protected override void InspectWindow()
    {
        if (!"Play cryptal animation".DuvoLabel().Click().Nl()) return;

        Money.PremiumMoney.Add(Resources.Get(Const.Settings.CryptalsForRateWindowOpened));
        Flights.RequestCurrencyAnimation(OxaStatType.Cryptals, _openShopButton);
    }
}

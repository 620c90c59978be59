using Game.Screens.Features.AdCharges;
using Game.Screens.Features.PremiumShop;
using Game.Screens.Main.TopBars.Counters;
using Game.Screens.Main.Work;

namespace Game.Screens.Main.TopBars;

/// <summary>What all top bars share: coins, crystals and the "+" that sells more. A bar lies over its whole window.</summary>
public abstract class TopBarView : OxaInnerView
{
    /// <summary>From the top of the window to the counters.</summary>
    protected const float Margin = 24;

    protected static readonly Place AdChargesPlace = Place.TopLeft(830, Margin, AdChargeView.Width, Counter.Height);

    /// <summary>A work panel that is filled with the bar; its window gives it a place.</summary>
    public WorkView? WorkView { get; init; }

    protected Counter Coins { get; } =
        new("coin", Palette.Money) { Name = "Coins", Place = Place.TopLeft(38, Margin, 214, Counter.Height) };

    protected Counter Crystals { get; } =
        new("crystal", hasPlus: true) { Name = "Crystals", Place = Place.TopLeft(262, Margin, 214, Counter.Height) };

    [Inject] protected IMoneyService Money { get; private set; } = null!;
    [Inject] protected ITutorialService Tutorials { get; private set; } = null!;

    protected override void FillInternal(ViewContext context)
    {
        WorkView?.Fill(context);
        BindClick(Crystals.Plus, OnAddCrystals);
    }

    protected abstract void OnAddCrystals();

    protected void ShowCrystalShop(bool clearStack) =>
        ViewService.Show(new PremiumShopWindowView.Data(PremiumShopWindowViewTab.IAP), clearStack);

    /// <summary>Runs the counter's number and lets gains fly to its icon.</summary>
    protected CurrencyFlyAnimationWithText Animated(OxaStatType currency, Counter counter)
    {
        var flights = new CurrencyFlyAnimationWithText(currency, counter.Icon, counter.Amount) { Place = counter.Icon.Place };
        return counter.GameObject.AddChild(Nested(flights));
    }
}

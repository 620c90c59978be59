namespace Game.Screens.Main.TopBars;

/// <summary>A simple top bar with coins, crystals and level. It does not animate changes.</summary>
public sealed class PremiumTopView : TopBarView
{
    private readonly Counter _level = new("level") { Name = "Level", Place = Place.TopLeft(490, Margin, 150, Counter.Height) };

    [Inject] private IPlayerService Player { get; set; } = null!;

    protected override GameObject Layout() => new("TopBar") { Children = [Coins, Crystals, _level] };

    protected override void FillInternal(ViewContext context)
    {
        base.FillInternal(context);
        Subscribe(Money.Money.Current, amount => Coins.Amount.Text = amount.ToOwnedOxaString());
        Subscribe(Money.PremiumMoney.Current, amount => Crystals.Amount.Text = amount.ToOwnedOxaString());
        Subscribe(Player.Level, level => _level.Amount.Text = $"{level}");
    }

    protected override void OnAddCrystals() => ShowCrystalShop(clearStack: false);
}

namespace Game.Screens.Main.TopBars;

/// <summary>A plain top bar: coins, crystals and the level as they are, without flights or running numbers.</summary>
public sealed class PremiumTopView : TopBarView
{
    private readonly Counter _level = new("level") { Name = "Level", Place = Place.TopLeft(490, Margin, 150, Counter.Height) };

    [Inject] private IPlayerService Player { get; set; } = null!;

    protected override GameObject Layout() => new("TopBar") { Children = [Coins, Crystals, _level] };

    protected override void FillInternal(ViewContext context)
    {
        base.FillInternal(context);
        Subscribe(Money.Money.Current, amount => Coins.Amount.Text = amount.ToShortOxaString());
        Subscribe(Money.PremiumMoney.Current, amount => Crystals.Amount.Text = amount.ToShortOxaString());
        Subscribe(Player.Level, level => _level.Amount.Text = $"{level}");
    }

    protected override void OnAddCrystals() => ShowCrystalShop(clearStack: false);
}

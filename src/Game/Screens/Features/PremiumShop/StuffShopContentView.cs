using Game.Screens.Main.Popups;

namespace Game.Screens.Features.PremiumShop;

/// <summary>The tab of the things that crystals buy. The list stands still while a purchase is celebrated.</summary>
public sealed class StuffShopContentView : OxaInnerView
{
    private readonly CellList<StuffShopViewCell> _table = new(() => new()) { Components = [new Grid { Gap = Space.M }] };
    private bool _animating;

    [Inject] private ResourceService Resources { get; set; } = null!;
    [Inject] private IPremiumShopService PremiumShop { get; set; } = null!;
    [Inject] private IMoneyService Money { get; set; } = null!;
    [Inject] private OxaCurrencyAnimationService Flights { get; set; } = null!;

    public void UpdateTable() => _table.Show(InShopOrder(), (cell, thing) =>
    {
        cell.Fill(thing, ViewContexCurrent);
        cell.BindClick(cell.BuyButton, () => Buy(thing, cell));
    });

    protected override GameObject Layout() => new ScrollList { Name = "Stuff", Children = [_table] };

    protected override void FillInternal(ViewContext context)
    {
        LateUpdateBind(Money.PremiumMoney.Current);
        LateUpdateGate(() => !_animating);
        LateUpdateReaction(UpdateTable);
    }

    // Leaving the tab ends the celebration before it can report back.
    protected override void OnDisabled() => _animating = false;

    /// <summary>What the player can pay, then the rest, each dearest first; then what they own. The cat stands second.</summary>
    private List<PremiumBoosterPrototype> InShopOrder()
    {
        var isOwned = Resources.PremiumBoosterPrototype.Data.Values.ToLookup(thing => PremiumShop.IsBought(thing.ID));
        List<PremiumBoosterPrototype> things =
            [.. isOwned[false].OrderByDescending(thing => (PremiumShop.IsBuyPossible(thing), thing.Cost)), .. isOwned[true]];
        if (isOwned[false].FirstOrDefault(thing => thing.ID == PremiumBoosterPrototype.CryptoCatId) is { } cat)
        {
            things.Remove(cat);
            things.Insert(Math.Min(1, things.Count), cat);
        }
        return things;
    }

    private void Buy(PremiumBoosterPrototype thing, StuffShopViewCell cell)
    {
        if (_animating) return;
        if (!Money.PremiumMoney.IsEnough(thing.Cost))
        {
            ViewService.Show(new NotEnoughCurrencyWindowView.Data(CurrencyType.Premium, thing.Cost));
            return;
        }

        PremiumShop.Buy(thing);
        _animating = true;
        StartRoutine(cell.PurchaseAnimationCoro(SortUnderCover));
        Flights.RequestCurrencyAnimation(thing.Rewards.Where(reward => reward.Type == nameof(KnowledgeReward)), cell);
    }

    // A purchase moves nearly every cell to another place.
    private void SortUnderCover() => BlurTransitionSingleton.Behind(() => _animating = false, ScreenBlurController.ProcessCommand.Nothing);
}

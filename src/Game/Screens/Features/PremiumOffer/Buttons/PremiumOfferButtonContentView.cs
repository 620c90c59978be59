namespace Game.Screens.Features.PremiumOffer.Buttons;

/// <summary>The main screen's column of timed offers, below the time skip button. It scrolls if there are more than four.</summary>
public sealed partial class PremiumOfferButtonContentView : OxaInnerView
{
    private const int MostShown = 4;

    public bool HasButtons => GameObject.GetInChildren<KeyButton>() is not null;

    [Inject] private IActiveInShopService OnSale { get; set; } = null!;
    [Inject] private IIAPService Products { get; set; } = null!;
    [Inject] private IPlayerService Player { get; set; } = null!;
    [Inject] private IDroneService Drones { get; set; } = null!;
    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;

    public void UpdateScroll()
    {
        var count = _scroll.Items.GameObject.Children.Count(button => button.Active);
        _scroll.Enabled = count > MostShown;
        _arrow.Active = _scroll.Enabled;
        // Exactly as high as its buttons: a higher list would block taps on the screen behind it.
        _scroll.Place = Place.Top(ListTop, Math.Min(count, MostShown) * (TimedOfferButton.Height + Gap));
        if (!_scroll.Enabled) _scroll.JumpTo(0);
    }

    protected override void FillInternal(ViewContext context)
    {
        LateUpdateBind(ViewService.LatestTopVisibleView);
        LateUpdateBind(Player.Level);
        LateUpdateBind(OnSale.Version);
        LateUpdateBind(Drones.RedrawOffer);
        Subscribe(LifeCycle.SecondTick, _ => UpdateScroll());
        LateUpdateReaction(() => Rebuild(context));
    }

    protected override void Update() => _chevron.GameObject.Rotation = _scroll.Offset < _scroll.MaxOffset - 1 ? 0 : 180;

    private void Rebuild(ViewContext context)
    {
        if (!Products.IsInitialized) return;
        _table.Show(OnSale.TimedAndUnbought(Products), (button, state) =>
        {
            button.Fill(state, context);
            button.BindClick(button.OpenButton, () => Open(state));
        });
        _droneOffers.Show(Drones.GetActiveDrones(), context);
        var views = _scroll.Items.GameObject.Children.Where(view => view.Active);
        foreach (var view in views.OrderBy(view => view.Get<ITimedOffer>()!.GetTimeleft())) view.BringToFront();
        UpdateScroll();
    }

    private void Open(TimedProductState state)
    {
        if (state.IsActive()) ViewService.Show(new PremiumOfferView.Data { Product = state, InitiatedByPlayerInput = true });
    }
}

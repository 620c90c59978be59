namespace Game.Screens.Features.PremiumOffer.Cells;

/// <summary>An offer across the whole width, with a countdown when it ends.</summary>
public sealed partial class BigOfferIAPCellView() : IAPOfferCellView(ButtonSize.M, pillHeight: 64)
{
    private const float RoomRoundArt = 40;

    /// <summary>The low form that stands under a popup.</summary>
    public bool IsBanner { get; init; }

    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;
    [Inject] private IActiveInShopService OnSale { get; set; } = null!;

    protected override void Show(IAPOfferPrototype offer)
    {
        _name.Words = new LocalizationConst(offer.Name);
        _description.Text = AllDescriptions;
        // The banner's words stand on the bare ground, and only violet is dark enough for them.
        if (IsBanner) Frame.Fill = OfferGround.Frame(ParticleType.violet);
        else
        {
            _ground.Tone = offer.ParticleType;
            _anchors.SetParent(CryptalsFrame, offer.AnchorType);
            Place = Place.AtLeast(height: (OfferArt.Sprite?.Size.Y ?? 0) + RoomRoundArt);
        }

        _timer.Active = false;
        if (!OnSale.TryGetState(offer.ID, out var state) || state is not TimedProductState { UseTime: true } timed) return;
        _timer.Active = true;
        Subscribe(LifeCycle.SecondTick, () => _timer.Show(timed.TimeLeft), andInvoke: true);
    }
}

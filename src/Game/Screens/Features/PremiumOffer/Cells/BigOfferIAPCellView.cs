namespace Game.Screens.Features.PremiumOffer.Cells;

/// <summary>An offer as wide as the list, with a countdown if it is timed.</summary>
public sealed partial class BigOfferIAPCellView() : IAPOfferCellView(ButtonSize.M, pillHeight: 64)
{
    private const float RoomRoundArt = 40;

    /// <summary>Uses the flat layout for the space below a popup.</summary>
    public bool IsBanner { get; init; }

    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;
    [Inject] private IActiveInShopService OnSale { get; set; } = null!;

    protected override void Show(IAPOfferPrototype offer)
    {
        _name.Words = new LocalizationConst(offer.Name);
        _description.Text = AllDescriptions;
        // The banner's text lies directly on the background, and only violet is dark enough for it.
        if (IsBanner) Frame.Fill = OfferGround.Frame(ParticleType.violet);
        else
        {
            _description.Active = offer.Rewards is [{ Type: nameof(NoAdsReward) }];
            _contents.Active = !_description.Active;
            _contents.Fill(Descriptions);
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

using Game.Screens.Features.Purchases;

namespace Game.Screens.Features.PremiumOffer.Cells;

/// <summary>
/// Base of the big and small offer cells. The owner of a cell handles its button. A cell without a price, or whose data is broken,
/// hides itself.
/// </summary>
public abstract class IAPOfferCellView(ButtonSize buttonSize, float pillHeight) : InnerViewGeneric<IAPOfferPrototype>
{
    public StorePriceButton BuyButton { get; } = new(buttonSize);

    /// <summary>One text for each reward. That of a premium thing has a second line, with its effect.</summary>
    public IReadOnlyList<string> Descriptions { get; private set; } = [];

    /// <summary>
    /// One text with a line for each reward, which has a tick in front. Of a premium thing it shows only the effect.
    /// </summary>
    public string AllDescriptions { get; private set; } = "";

    protected Card Frame { get; } = new() { Shine = 0 };
    protected Image OfferArt { get; } = new() { Name = "Art" };
    protected PremiumOfferCrystalsReward CryptalsFrame { get; } = new(pillHeight);
    protected Puppet Particles { get; } = OfferSparkles.At(Place.Fill);

    [Inject] private IRewardService Rewards { get; set; } = null!;
    [Inject] private IIAPService Products { get; set; } = null!;

    public void SetParticles(ParticleType tone) => Particles.Twinkle(tone);

    protected abstract void Show(IAPOfferPrototype offer);

    protected sealed override void FillInternal(IAPOfferPrototype data, ViewContext context)
    {
        Name = data.ID;
        BuyButton.Price = null;
        try
        {
            if (PremiumShopOffersArtScriptableObject.TryGet(data.StoreId, out var art)) OfferArt.Sprite = art;
            Frame.Fill = OfferGround.Frame(data.ParticleType);
            Frame.IsGolden = data.Highlighted;
            Describe([.. data.Rewards.Select(Rewards.CreateReward)]);
            SetParticles(data.ParticleType);
            Show(data);
            BuyButton.Price = Products.GetIapProductInfo(data.ID);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, this);
            Log.Error($"Error while filling iap cell {data.ID}, aborting");
        }
        Active = BuyButton.Price is not null;
    }

    private void Describe(List<IReward> rewards)
    {
        var contents = new OfferContents(rewards);
        CryptalsFrame.Fill(contents.Crystals);
        Descriptions = [.. contents.Lines];
        AllDescriptions = rewards is [NoAdsReward]
            ? Texts.PremiumshopNoadsofferDesc.Text
            : string.Join('\n', Descriptions.Select(text => Tick(text.Split('\n')[^1])));

        // Broken in two, a long line would look like two rewards. So the text shrinks instead.
        static string Tick(string line) => $"{Const.RichSprites.SUCCESS}\u00a0{line.Replace(' ', '\u00a0').Replace("\u00ad", "")}";
    }
}

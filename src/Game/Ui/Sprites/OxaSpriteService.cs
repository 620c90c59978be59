namespace Game.Ui.Sprites;

/// <summary>Maps every kind of record to an atlas and a key.</summary>
public sealed class OxaSpriteService : SpriteService, IOxaSpriteService
{
    private const string PlainStoryBackground = "bg_stories_2400";

    [Inject] private IPlayerService Player { get; set; } = null!;
    [Inject] private IShopService Shop { get; set; } = null!;

    public Task SetSprite(Image image, IAPProductPrototype product) => SetSpriteAsync(image, SpriteAtlasRepository.Iap, product.Key);

    public AssetHandle<Sprite> SetSprite(Image image, IAPCoinPrototype pack) => Show(pack.Key, sprite => image.Sprite = sprite);

    public Task SetSprite(Image icon, Image? frame, Image? cryptalFrame, Image? sideIcon, IAPOfferPrototype offer) => Task.WhenAll(
        SetSpriteAsync(icon, SpriteAtlasRepository.IapOffers, offer.Key),
        SetSpriteAsync(frame, SpriteAtlasRepository.IapOffers, offer.Frame),
        SetSpriteAsync(cryptalFrame, SpriteAtlasRepository.IapOffers, offer.CryptalFrame),
        SetSpriteAsync(sideIcon, SpriteAtlasRepository.IapOffers, offer.SideIcon));

    public Task SetSprite(Image image, IRewardInfo reward) => SetSpriteAsync(image, SpriteAtlasRepository.Rewards, reward.Icon);

    /// <summary>Boosters whose picture shows the player have a second picture for a female player.</summary>
    public Task SetSprite(Image image, PremiumBoosterPrototype booster)
    {
        var isHers = Player.Gender == Gender.female && AssetLoader.Exists<Sprite>(booster.Key + "_girl");
        return SetSpriteAsync(image, SpriteAtlasRepository.PremiumProducts, isHers ? booster.Key + "_girl" : booster.Key);
    }

    public Task SetSprite(Image image, InvestRiskRate rate) =>
        SetSpriteAsync(image, SpriteAtlasRepository.InvestGoalSuccessChance, rate == InvestRiskRate.None ? "" : "graph");

    public Task SetSprite(Image image, OxaStatType stat) => SetSpriteAsync(image, SpriteAtlasRepository.Rewards, IconOf(stat));

    public Task SetPortraitSprite(Image image, string? spriteId) => SetSpriteAsync(image, SpriteAtlasRepository.Portraits, spriteId);

    public AssetHandle<Sprite> SetSprite(Image image, StoryEventPrototype story) =>
        Show(
            AssetLoader.Exists<Sprite>(story.BackgroundId) ? story.BackgroundId : PlainStoryBackground,
            sprite => image.OverrideSprite = sprite);

    public AssetHandle<Sprite> GetShelveSprite(Image image, string id) => Show(id + "_shelve", sprite => image.OverrideSprite = sprite);

    public AssetHandle<Sprite> GetSprite(
        RespectBoosterPrototype? item, Action<AssetHandle<Sprite>>? onComplete, bool fullSizeVersion = false)
    {
        if (item is not null) return GetSprite(item.ID, item.RBType, onComplete, fullSizeVersion);
        Log.Error("Requesting a null prototype");
        return default;
    }

    public AssetHandle<Sprite> GetSprite(RespectBoosterType type, Image image, bool fullSizeVersion = false) =>
        Shop.GetEquippedBooster(type) is { } item
            ? Show(KeyOf(item.ID, type, fullSizeVersion), sprite =>
            {
                image.Sprite = sprite;
                image.Alpha = 1;
            })
            : default;

    public AssetHandle<Sprite> GetSprite(
        RespectBoosterType type, Action<AssetHandle<Sprite>>? onComplete, out string usedId, bool fullSizeVersion = false)
    {
        var item = Shop.GetEquippedBooster(type);
        usedId = type == RespectBoosterType.realestate && item is not { RBTier: > 0 }
            ? RowIds.RespectBoosters.StartingHome
            : item?.ID ?? "";
        if (usedId != "") return GetSprite(usedId, type, onComplete, fullSizeVersion);
        Log.Error($"Requesting a null {type} prototype");
        return default;
    }

    public AssetHandle<Sprite> GetSprite(
        string id, RespectBoosterType type, Action<AssetHandle<Sprite>>? onComplete, bool fullSizeVersion = false)
    {
        var handle = AssetLoader.Load<Sprite>(KeyOf(id, type, fullSizeVersion));
        if (onComplete is not null) handle.OnCompleted(onComplete);
        return handle;
    }

    /// <summary>If there is no picture for the key, the image does not change, and the loader logs an error.</summary>
    private static AssetHandle<Sprite> Show(string key, Action<Sprite> setSprite)
    {
        if (Sprite.Find(key) is { } sprite) setSprite(sprite);
        return AssetLoader.Load<Sprite>(key);
    }

    private static string IconOf(OxaStatType stat)
    {
        var icon = stat switch
        {
            OxaStatType.Money => "CoinIcons",
            OxaStatType.Cryptals => "GemLabelIcons",
            OxaStatType.Health => "Health01Icons",
            OxaStatType.Happiness => "Happiness01Icons",
            OxaStatType.Knowledge => "ExpIcons",
            OxaStatType.Respect => "RespectIcons",
            OxaStatType.Ad => "AdsIcons",
            _ => "",
        };
        if (icon == "") Log.Error($"Icon for {stat} not implemented");
        return icon;
    }

    private string KeyOf(string id, RespectBoosterType type, bool fullSizeVersion) => type switch
    {
        RespectBoosterType.realestate when fullSizeVersion => id + "_bgdrop",
        RespectBoosterType.attire => id + (Player.Gender == Gender.male ? "_boy" : "_girl"),
        _ => id,
    };
}

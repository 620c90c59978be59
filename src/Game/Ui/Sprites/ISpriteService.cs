namespace Game.Ui.Sprites;

/// <summary>The currencies that have an icon in the atlas <see cref="SpriteAtlasRepository.ResourceIcons"/>.</summary>
public enum ResourceIconType { money, prem }

/// <summary>Returns pictures by key. A missing picture is replaced by a placeholder.</summary>
public interface ISpriteService : IService
{
    Task SetSpriteAsync(Image? image, SpriteAtlasInfo atlas, string? key);

    Task SetSpriteAsync(Image? image, ResourceIconType type);

    Task<Sprite> GetSprite(string key);
}

/// <summary>
/// Sets the pictures of the game's records. When a method returns, the image has its picture. Add a returned handle to the window's
/// <see cref="ViewContext"/>, which releases it.
/// </summary>
public interface IOxaSpriteService : ISpriteService
{
    Task SetSprite(Image image, IAPProductPrototype product);

    AssetHandle<Sprite> SetSprite(Image image, IAPCoinPrototype pack);

    Task SetSprite(Image icon, Image? frame, Image? cryptalFrame, Image? sideIcon, IAPOfferPrototype offer);

    Task SetSprite(Image image, IRewardInfo reward);

    Task SetSprite(Image image, PremiumBoosterPrototype booster);

    Task SetSprite(Image image, InvestRiskRate rate);

    Task SetSprite(Image image, OxaStatType stat);

    Task SetPortraitSprite(Image image, string? spriteId);

    AssetHandle<Sprite> SetSprite(Image image, StoryEventPrototype story);

    AssetHandle<Sprite> GetSprite(RespectBoosterPrototype? item, Action<AssetHandle<Sprite>>? onComplete, bool fullSizeVersion = false);

    /// <summary>Shows the item of that kind that the player uses. Without one, the image does not change.</summary>
    AssetHandle<Sprite> GetSprite(RespectBoosterType type, Image image, bool fullSizeVersion = false);

    /// <summary>Loads the picture of the item of that kind that the player uses. Without a home, it is that of the first home.</summary>
    AssetHandle<Sprite> GetSprite(
        RespectBoosterType type, Action<AssetHandle<Sprite>>? onComplete, out string usedId, bool fullSizeVersion = false);

    AssetHandle<Sprite> GetSprite(
        string id, RespectBoosterType type, Action<AssetHandle<Sprite>>? onComplete, bool fullSizeVersion = false);

    AssetHandle<Sprite> GetShelveSprite(Image image, string id);
}

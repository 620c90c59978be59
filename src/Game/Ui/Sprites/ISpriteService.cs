namespace Game.Ui.Sprites;

/// <summary>The currencies that have an icon in the atlas of resources.</summary>
public enum ResourceIconType { money, prem }

/// <summary>Pictures by key. Every lookup ends in a picture, if only the placeholder.</summary>
public interface ISpriteService : IService
{
    Task SetSpriteAsync(Image? image, SpriteAtlasInfo atlas, string? key);

    Task SetSpriteAsync(Image? image, ResourceIconType type);

    Task<Sprite> GetSprite(string key);
}

/// <summary>
/// The pictures of the game's records. An image has its picture when the call returns; a handle belongs in the window's context.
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

    /// <summary>Shows what the player owns of that kind; the image is left alone when there is nothing.</summary>
    AssetHandle<Sprite> GetSprite(RespectBoosterType type, Image image, bool fullSizeVersion = false);

    /// <summary>What the player owns of that kind; without a home of their own, the starting one.</summary>
    AssetHandle<Sprite> GetSprite(
        RespectBoosterType type, Action<AssetHandle<Sprite>>? onComplete, out string usedId, bool fullSizeVersion = false);

    AssetHandle<Sprite> GetSprite(
        string id, RespectBoosterType type, Action<AssetHandle<Sprite>>? onComplete, bool fullSizeVersion = false);

    AssetHandle<Sprite> GetShelveSprite(Image image, string id);
}

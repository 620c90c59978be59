namespace Game.Ui.Sprites;

/// <summary>The key of an atlas. The atlas is looked up on first access.</summary>
public sealed class SpriteAtlasInfo(string path)
{
    public string Path { get; } = path;

    public SpriteAtlas? Atlas => field ??= SpriteAtlas.Find(Path);
}

/// <summary>The atlases of the game. Their contents are listed in assets/art/keys.json.</summary>
public static class SpriteAtlasRepository
{
    public static readonly SpriteAtlasInfo ResourceIcons = new("ResourceIcons");
    public static readonly SpriteAtlasInfo Rewards = new("RewardsAtlas");
    public static readonly SpriteAtlasInfo Iap = new("IAPAtlas");
    public static readonly SpriteAtlasInfo PremiumProducts = new("PremiumProducts");
    public static readonly SpriteAtlasInfo IapOffers = new("IAPOffers");
    public static readonly SpriteAtlasInfo InvestGoalSuccessChance = new("InvestGoalSuccessChance");
    public static readonly SpriteAtlasInfo Portraits = new("Portraits");
}

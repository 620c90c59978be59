namespace Game.Screens.Main.Characters;

/// <summary>The player's look as determined by the clothes from the shop.</summary>
public static class PlayerLooks
{
    extension(IShopService shop)
    {
        public int AttireTier => shop.GetEquippedBooster(RespectBoosterType.attire)?.RBTier ?? 0;

        public PortraitData Avatar => new() { OverrideSprite = shop.GetAvatarSpriteId() };
    }
}

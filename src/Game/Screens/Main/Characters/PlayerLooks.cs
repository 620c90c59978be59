namespace Game.Screens.Main.Characters;

/// <summary>What the clothes from the shop make of the player.</summary>
public static class PlayerLooks
{
    extension(IShopService shop)
    {
        public int AttireTier => shop.GetEquippedBooster(RespectBoosterType.attire)?.RBTier ?? 0;

        public PortraitData Avatar => new() { OverrideSprite = shop.GetAvatarSpriteId() };
    }
}

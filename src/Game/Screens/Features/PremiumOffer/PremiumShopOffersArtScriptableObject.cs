using System.Diagnostics.CodeAnalysis;

namespace Game.Screens.Features.PremiumOffer;

/// <summary>The large pictures of the offers. The table of picture keys lists them by store id.</summary>
public static class PremiumShopOffersArtScriptableObject
{
    public static bool TryGet(string storeId, [NotNullWhen(true)] out Sprite? sprite)
    {
        sprite = Sprite.Find(storeId);
        if (sprite is null) Log.Error($"Sprite for offer {storeId} not found; add it to art/keys.json");
        return sprite is not null;
    }
}

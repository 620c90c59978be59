using System.Diagnostics.CodeAnalysis;

namespace Game.Screens.Features.PremiumOffer;

/// <summary>Finds the large picture of an offer by its store id, which is a key in <c>art/keys.json</c>.</summary>
public static class PremiumShopOffersArtScriptableObject
{
    public static bool TryGet(string storeId, [NotNullWhen(true)] out Sprite? sprite)
    {
        sprite = Sprite.Find(storeId);
        if (sprite is null) Log.Error($"Sprite for offer {storeId} not found; add it to art/keys.json");
        return sprite is not null;
    }
}
